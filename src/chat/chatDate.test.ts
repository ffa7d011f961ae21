/*
 * Checks the long and short text of a message time against a fixed clock, and that only the month
 * follows the locale.
 */
import dayjs from 'dayjs';
import 'dayjs/locale/ru';

import { chatDate } from './chatDate';

jest.useFakeTimers({ now: new Date(2027, 5, 15, 12) });

test.each([
  [new Date(2027, 5, 15, 9, 5), '9:05am', '9:05am'],
  [new Date(2027, 0, 3, 13), 'Jan 03 1:00pm', 'Jan 03'],
  [new Date(2026, 11, 3, 0, 30), 'Dec 3 2026 12:30am', 'Dec 3 2026'],
])('%s', (date, long, short) => {
  // `getTime` gives milliseconds, while `chatDate` expects seconds.
  const time = String(date.getTime() / 1000);
  expect([chatDate(time), chatDate(time, true)]).toEqual([long, short]);
});

test('only the month is in the language of the app', () => {
  dayjs.locale('ru');
  expect(chatDate(new Date(2027, 0, 3, 13).getTime() / 1000)).toBe('янв. 03 1:00pm');
  dayjs.locale('en');
});
