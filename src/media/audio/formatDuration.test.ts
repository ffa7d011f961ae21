import { formatDuration } from './formatDuration';

test.each([
  [59.9, '0m', '00:59'],
  [299, '4m', '04:59'],
  [3600, '1h ', '01:00:00'],
  [3 * 3600 + 5 * 60 + 7, '3h 5m', '03:05:07'],
])('%d seconds', (seconds, short, long) => {
  expect([formatDuration(seconds * 1000, true), formatDuration(seconds * 1000)]).toEqual([
    short,
    long,
  ]);
});
