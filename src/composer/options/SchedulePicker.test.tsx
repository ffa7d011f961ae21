/*
 * Walks through the picker from day to time under a fixed clock and checks the date it hands over.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { SchedulePicker } from './SchedulePicker';

beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 0, 14, 18, 0) }));
afterEach(() => jest.useRealTimers());

test('a day and a time are those of the device, and outlast what is drawn meanwhile', () => {
  const choose = jest.fn();
  const { rerender } = render(<SchedulePicker onDateSelected={choose} />);
  expect(screen.getByTestId('day-2027-01-13')).toBeDisabled();
  expect(screen.getByTestId('day-2027-01-14')).toBeSelected();
  fireEvent.press(screen.getByTestId('day-2027-01-16'));
  expect(screen.getByText('January 16th')).toBeVisible();
  // The time picker is wrapped in Delayed, so the timers have to run before an hour can be
  // pressed.
  act(() => jest.advanceTimersByTime(10));
  fireEvent.press(screen.getByText('2 PM'));
  // The new date prop is the 14th; the chosen 16th at 14:00 has to survive it.
  rerender(<SchedulePicker date={Date.now()} onDateSelected={choose} />);
  fireEvent.press(screen.getByText(':35'));
  fireEvent.press(screen.getByText('Done'));
  expect(choose).toHaveBeenCalledWith(new Date(2027, 0, 16, 14, 35));
});
