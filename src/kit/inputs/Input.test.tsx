/*
 * Tests the field from the outside: what it hands on for typed text and picked days, what it shows
 * for hints, errors and dates, and when it takes the focus. Timers and the clock are faked for
 * each test, so the delay of the autofocus can be stepped through and "today" is known.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform, TextInput } from 'react-native';

import '@/registerServices';

import { InScreen } from '../../../testing/InScreen';
import { Input, type InputProps } from './Input';

const show = (props: InputProps) => render(<Input {...props} />, { wrapper: InScreen });

// Noon in UTC on 20 March 2024: the date tests below depend on this day.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-03-20T12:00:00Z') }));
afterEach(() => jest.useRealTimers());

test('a number keeps its digits only', () => {
  const onChangeText = jest.fn();
  show({ inputType: 'number', onChangeText, placeholder: 'Amount' });
  // Text without a digit is still handed on, as an empty string.
  for (const text of ['4a5-6', 'none']) fireEvent.changeText(screen.getByLabelText('Amount'), text);
  expect(onChangeText.mock.calls).toEqual([['456'], ['']]);
});

// The comma and the Arabic decimal sign become a point. Digits are mapped by their place in a
// table of tens: "९" is at 29, and 29 % 10 = 9.
test.each([
  ['12,', '12.'],
  ['١٢٫٥٠', '12.50'],
  ['१९', '19'],
])(
  'an amount is a plain number, whatever the keypad of the country offers: %s',
  (typed, amount) => {
    const onChangeText = jest.fn();
    show({ keyboardType: 'numeric', onChangeText, placeholder: 'Amount' });
    fireEvent.changeText(screen.getByLabelText('Amount'), typed);
    expect(onChangeText).toHaveBeenCalledWith(amount);
  },
);

test('an error takes the place of the hint', () => {
  const { rerender } = show({ hint: 'Letters', error: 'Taken' });
  expect(screen.queryByText('Letters')).toBeNull();
  expect(screen.getByText('Taken')).toBeVisible();
  // An empty error counts as none, so the hint comes back.
  rerender(<Input error="" hint="Letters" />);
  expect(screen.getByText('Letters')).toBeVisible();
});

test('an iPhone, which has no live regions, is told the error when it appears', () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  const { rerender } = show({ placeholder: 'Name' });
  // The value changes while the error stays the same: it must be announced once, not at each key.
  for (const value of ['a', 'ab'])
    rerender(<Input error="Taken" placeholder="Name" value={value} />);
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['Taken']);
  jest.restoreAllMocks();
});

test('a field that has gone is not focused', () => {
  const focus = jest.spyOn(TextInput.prototype, 'focus');
  // Unmounting clears the timer before its 300 ms are over.
  show({ autofocus: true }).unmount();
  jest.advanceTimersByTime(300);
  expect(focus).not.toHaveBeenCalled();
  // The same steps with the field still mounted show that the spy would have noticed a focus.
  show({ autofocus: true });
  jest.advanceTimersByTime(300);
  expect(focus).toHaveBeenCalledTimes(1);
});

test('a field does not take the focus from one that was tapped in the meantime', () => {
  // Spying again on a method that is already spied on returns the same spy, so earlier calls are
  // cleared.
  const focus = jest.spyOn(TextInput.prototype, 'focus').mockClear();
  render(
    <>
      <Input autofocus placeholder="Name" />
      <Input placeholder="Password" />
    </>,
    { wrapper: InScreen },
  );
  // The event has to come before the timer ends: it raises the shared focus count, and the waiting
  // field then sees that the count has changed and stays back.
  fireEvent(screen.getByLabelText('Password'), 'focus');
  jest.advanceTimersByTime(300);
  expect(focus).not.toHaveBeenCalled();
});

// Without a format the text is what the device writes for 5 March. The picked day is an instant in
// UTC and is formatted in UTC, so it matches the local date built here in any time zone.
test.each([
  ['ISOString', '2024-03-05'],
  [undefined, new Date(2024, 2, 5).toLocaleDateString()],
] as const)('the day that is picked is handed on as %s', (dateFormat, text) => {
  const onChangeText = jest.fn();
  show({ inputType: 'dateInput', dateFormat, onChangeText, value: '' });
  fireEvent.press(screen.getByRole('button'));
  act(() => jest.advanceTimersByTime(300));
  expect(screen.getByText('March 2024')).toBeVisible();
  // The 21st is tomorrow by the faked clock, and the latest day is today unless a maximum is
  // given.
  expect(screen.getByTestId('day-2024-03-21')).toBeDisabled();
  fireEvent.press(screen.getByTestId('day-2024-03-05'));
  expect(onChangeText.mock.calls).toEqual([[text]]);
});

// Midnight in UTC is still 4 March in zones to the west, yet the field must show the 5th.
test.each([
  ['2024-03-20', 'Today'],
  ['2024-03-05', 'Mar 05, 2024'],
  [new Date('2024-03-05T00:00:00Z'), 'Mar 05, 2024'],
])('a day shows as one of UTC', (value, text) => {
  show({ inputType: 'dateInput', value });
  expect(screen.getByText(text)).toBeVisible();
});
