/*
 * Takes one filter through a series of choices and checks what reaches `onConfirm`. Each choice
 * opens the sheet, presses days and closes it with Done, and the later ones build on the range
 * that the earlier ones left behind.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle, useState } from 'react';

import '@/registerServices';
import type { BottomSheetModalProps } from '@/kit/sheets/BottomSheetModal';
import { DateRangeFilter } from './DateRangeFilter';

function MockSheet({ ref, children, onDismiss }: BottomSheetModalProps) {
  const [isOpen, setOpen] = useState(false);
  const dismiss = () => {
    setOpen(false);
    onDismiss?.();
  };
  useImperativeHandle(ref, () => ({ present: () => setOpen(true), dismiss, close: dismiss }));
  // Closing unmounts the calendar, so the next opening starts from the last confirmed days, with
  // the first day to be pressed.
  return isOpen ? children : null;
}
jest.mock('@/kit/sheets/BottomSheetModal', () => ({
  BottomSheetModal: (props: BottomSheetModalProps) => <MockSheet {...props} />,
}));

const march = (day: number) => new Date(Date.UTC(2026, 2, day));

test('days are confirmed once there are two of them, in their order', () => {
  const onConfirm = jest.fn();
  const range = { from: march(10).getTime(), to: march(20).getTime() };
  const show = (shown?: typeof range) => (
    <DateRangeFilter clear={jest.fn()} onConfirm={onConfirm} range={shown} />
  );
  const choose = (...days: number[]) => {
    fireEvent.press(screen.getByText(/^Range/));
    for (const day of days) {
      fireEvent.press(screen.getByTestId(`day-${march(day).toISOString().slice(0, 10)}`));
    }
    fireEvent.press(screen.getByText('Done'));
  };
  render(show(range));

  // 25 becomes the first day and drops the 20th, which lies before it, so no pair is left to
  // confirm.
  choose(25);
  expect(onConfirm).not.toHaveBeenCalled();
  screen.getByText('Range: Mar 10, 2026 - Mar 20, 2026');

  // All days were chosen meanwhile: the last range can be had again.
  screen.rerender(show());
  choose();
  expect(onConfirm).toHaveBeenLastCalledWith(march(10), march(20));

  choose(10, 5);
  expect(onConfirm).toHaveBeenCalledTimes(1);
  // 10 gives 10 to 20, 5 as the last day drops the 10, and 3 is a first day again: 3 to 5.
  choose(10, 5, 3);
  expect(onConfirm).toHaveBeenLastCalledWith(march(3), march(5));
});
