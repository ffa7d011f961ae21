/*
 * Checks the button by what a user meets: its role, its busy state and its text. Timers are fake,
 * so an animated change of the label waits until a test moves the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';

import { Icon } from '../icons/Icon';
import { Button } from './Button';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const getButton = () => screen.getByRole('button');

test('a press that fails is logged, and the button works again', async () => {
  const failure = new Error('No answer');
  const logged = jest.spyOn(serviceLocator.log, 'error').mockImplementation();
  const onPress = jest.fn(() => Promise.reject(failure));
  render(
    <Button onPress={onPress} spinner>
      Send
    </Button>,
  );

  fireEvent.press(getButton());
  expect(getButton()).toBeBusy();
  // Lets the rejected promise settle and React draw the result before the next check.
  await act(async () => {});
  expect(getButton()).not.toBeBusy();
  expect(logged).toHaveBeenCalledWith(failure);

  fireEvent.press(getButton());
  expect(onPress).toHaveBeenCalledTimes(2);
  // The second press fails as well, and its state change has to fall within act before the test
  // ends.
  await act(async () => {});
});

test.each([{ loading: true }, { disabled: true }])('%o keeps presses away', (props) => {
  const onPress = jest.fn();
  render(
    <Button onPress={onPress} {...props}>
      Send
    </Button>,
  );
  fireEvent.press(getButton());
  expect(onPress).not.toHaveBeenCalled();
});

test('a new text takes the place of the old one after that has shrunk', () => {
  const { rerender } = render(<Button>Follow</Button>);
  rerender(<Button>Following</Button>);
  // The old text is still there right after the change; a second of fake time is enough for the
  // new one.
  expect(screen.getByText('Follow')).toBeVisible();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('Following')).toBeVisible();
});

test('labels that are no mere text, or not to be animated, change at once', () => {
  const { rerender } = render(<Button shouldAnimateChanges={false}>Follow</Button>);
  rerender(<Button shouldAnimateChanges={false}>Following</Button>);
  // No timer was moved here, so the new text must come with the render itself.
  expect(screen.getByText('Following')).toBeVisible();

  // Animation is no longer switched off here, so it is the icon as a label that makes the change
  // immediate.
  rerender(
    <Button>
      <Icon name="check" testID="label" />
    </Button>,
  );
  // Finds the icon even if it is hidden from screen readers.
  expect(screen.getByTestId('label', { includeHiddenElements: true })).toBeTruthy();
});
