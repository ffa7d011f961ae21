/*
 * Checks on fake timers when the browser sheet calls onSelected: once after the last choice, and
 * not after the sheet was closed. Each test opens the sheet on a stack and presses its options.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { renderOnStack } from '../../../testing/renderOnStack';
import ChooseBrowserModalScreen from './ChooseBrowserModalScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Timers that fire may set state or navigate, so the clock is moved inside act.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

function openModal() {
  const onSelected = jest.fn();
  const { getScreen } = renderOnStack(ChooseBrowserModalScreen, { onSelected });
  return { onSelected, getScreen };
}

test('a change of mind within half a second opens the link once', () => {
  const { onSelected, getScreen } = openModal();
  fireEvent.press(screen.getByText('In-App Browser'));
  wait(400);
  fireEvent.press(screen.getByText('Default Browser'));
  expect(screen.getByRole('radio', { name: 'Default Browser' })).toBeChecked();
  // It is now 800 ms since the first press but only 400 since the second. A timer left from the
  // first would have fired at 500.
  wait(400);
  expect(onSelected).not.toHaveBeenCalled();
  wait(2000);
  expect(onSelected).toHaveBeenCalledTimes(1);
  expect(getScreen()).toBe('Second');
  expect(serviceLocator.resolve('openURL').preferredBrowser).toBe(1);
});

test('a sheet that was closed opens nothing', () => {
  const { onSelected, getScreen } = openModal();
  fireEvent.press(screen.getByText('In-App Browser'));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  // Far longer than the delay, so a timer still running would show.
  wait(2000);
  expect(onSelected).not.toHaveBeenCalled();
  expect(getScreen()).toBe('Second');
});
