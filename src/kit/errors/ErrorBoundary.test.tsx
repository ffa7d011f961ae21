/*
 * Lets a row throw while it is drawn, and checks what each kind of boundary shows instead, what it
 * logs and copies, and what makes it draw its content again. The boundaries range from one around
 * a single row, through one around a screen, to the last resort for when even the theme cannot be
 * read. Row throws the shared failure, which is set anew before each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { setClipboard } from '@/platform/clipboard';
import '@/registerServices';

import { ErrorBoundary } from './ErrorBoundary';
import { ErrorBoundaryScreen } from './ErrorBoundaryScreen';
import { LastResort } from './LastResort';
import { withErrorBoundary } from './withErrorBoundary';
import { withErrorBoundaryScreen } from './withErrorBoundaryScreen';

jest.mock('@/platform/clipboard');

/**
 * Read when Row is drawn, so a test has to set it before it renders.
 */
let failure: unknown;
const Row = ({ name }: { name: string }): ReactNode => {
  if (name === 'bad') throw failure;
  return <Text>{name}</Text>;
};

beforeEach(() => {
  failure = new Error('It failed');
  jest.spyOn(serviceLocator.log, 'exception').mockReturnValue();
  // React itself tells of every failure.
  jest.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => jest.restoreAllMocks());

// The keys are positions, so the second boundary stays mounted when its row changes. It is the
// recyclingKey, going from "bad" to "two", that has it draw again.
test('a row that fails leaves its neighbours alone, and is drawn again for another entity', () => {
  const draw = (names: string[]) => (
    <>
      {names.map((name, index) => (
        <ErrorBoundary key={index} message="Could not load" recyclingKey={name}>
          <Row name={name} />
        </ErrorBoundary>
      ))}
    </>
  );
  render(draw(['one', 'bad', 'three']));
  expect(screen.getAllByText(/one|three|Could not load/)).toHaveLength(3);
  expect(serviceLocator.log.exception).toHaveBeenCalledWith(failure);
  screen.rerender(draw(['one', 'two', 'three']));
  expect(screen.getAllByText(/one|two|three/)).toHaveLength(3);
});

// Equal props in a new object do not count as a change: the second draw logs nothing more.
test('a wrapped row is drawn again with other props alone', () => {
  const WrappedRow = withErrorBoundary(Row, 'Could not load');
  render(<WrappedRow name="bad" />);
  screen.rerender(<WrappedRow name="bad" />);
  expect(serviceLocator.log.exception).toHaveBeenCalledTimes(1);
  screen.rerender(<WrappedRow name="good" />);
  screen.getByText('good');
});

// Any value can be thrown. A text has no stack of its own, yet the copy must still hold one.
test.each([
  [new Error('It failed'), 'It failed'],
  ['a text', 'a text'],
])('what is copied of %p begins with its message', (thrown, message) => {
  failure = thrown;
  render(
    <ErrorBoundary>
      <Row name="bad" />
    </ErrorBoundary>,
  );
  fireEvent.press(screen.getByText('Tap to copy the error'));
  expect(setClipboard).toHaveBeenLastCalledWith(
    expect.stringMatching(new RegExp(`^${message}\nSTACK:\n\\s+at `)),
  );
});

describe('a screen that fails', () => {
  // The cast adds the navigation that a screen gets, which Row itself does not take.
  const Screen = withErrorBoundaryScreen(Row as React.FC<{ name: string; navigation?: object }>);

  test('can be left', () => {
    const goBack = jest.fn();
    render(<Screen name="bad" navigation={{ canGoBack: () => true, goBack }} />);
    fireEvent.press(screen.getByText('Go back'));
    expect(goBack).toHaveBeenCalled();
    // The mocked goBack leaves nothing, so the failure is still on show and can be copied.
    fireEvent.press(screen.getByText(/Tap to copy/));
    expect(setClipboard).toHaveBeenLastCalledWith(
      expect.stringContaining('It failed\nSTACK:\nScreen: unknown screen\n'),
    );
  });

  test('is drawn again where there is nothing to go back to', () => {
    const navigation = { canGoBack: () => false, goBack() {} };
    render(<Screen name="bad" navigation={navigation} />);
    // New props alone do not bring a failed screen back: "Restart" is still there to be pressed.
    screen.rerender(<Screen name="good" navigation={navigation} />);
    fireEvent.press(screen.getByText('Restart'));
    screen.getByText('good');
  });
});

// While the getter throws, a fallback that needs the theme fails as well, and the failure passes
// on to LastResort.
test('when the theme itself fails there is still a way to try again', () => {
  const getStyles = jest.spyOn(serviceLocator, 'styles', 'get').mockImplementation(() => {
    throw new Error('The storage is locked');
  });
  render(
    <LastResort>
      <ErrorBoundaryScreen screenName="App">
        <Row name="bad" />
      </ErrorBoundaryScreen>
    </LastResort>,
  );
  // The theme has to work again before the retry. The new children do not appear by themselves,
  // only after the press.
  getStyles.mockRestore();
  screen.rerender(
    <LastResort>
      <Row name="good" />
    </LastResort>,
  );
  fireEvent.press(screen.getByText('Try again'));
  screen.getByText('good');
});
