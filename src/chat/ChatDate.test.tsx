/*
 * Renders the date component at a fixed time and checks its long and short forms, its language and
 * its change at midnight.
 */
import { act, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import 'dayjs/locale/ru';

import { B1 } from '@/kit/typography/texts';
import '@/registerServices';
import { ChatDate } from './ChatDate';

// Noon on 15 June 2027: months count from 0, so 5 is June.
jest.useFakeTimers({ now: new Date(2027, 5, 15, 12) });

function show(date: Date, short = false): void {
  render(
    <B1>
      <ChatDate short={short} time={String(date.getTime() / 1000)} />
    </B1>,
  );
}

test.each([
  [new Date(2027, 5, 15, 9, 5), '9:05am', '9:05am'],
  [new Date(2027, 0, 3, 13), 'Jan 03 1:00pm', 'Jan 03'],
  [new Date(2026, 11, 3, 0, 30), 'Dec 3 2026 12:30am', 'Dec 3 2026'],
])('%s', (date, long, short) => {
  show(date);
  screen.getByText(long);
  show(date, true);
  screen.getByText(short);
});

test('only the month is in the language of the app', () => {
  dayjs.locale('ru');
  show(new Date(2027, 0, 3, 13));
  screen.getByText('янв. 03 1:00pm');
  // The locale is global to dayjs, so it is set back for the tests that follow.
  dayjs.locale('en');
});

test('what was said today tells its day once that is over', () => {
  show(new Date(2027, 5, 15, 9, 5));
  screen.getByText('9:05am');
  // Twelve hours from noon is exactly midnight, and `act` lets the observer redraw before the next
  // check.
  act(() => jest.advanceTimersByTime(12 * 60 * 60 * 1000));
  screen.getByText('Jun 15 9:05am');
});
