/*
 * Checks through readDashboard which points of a chart keep their label, on both sides of the
 * limit of 15 points.
 */
import { readDashboard } from './readDashboard';

const DAY = 86_400_000;

/** So many days from New Year on, where this is tested. */
const read = (days: number) => {
  // Noon in UTC keeps the calendar day the same in time zones less than twelve hours away, since
  // labels are written in local time.
  const buckets = Array.from({ length: days }, (_, index) => ({
    date: Date.parse('2027-01-01T12:00:00Z') + index * DAY,
    value: index,
  }));
  const metrics = [{ id: 'views', label: 'Views', visualisation: { segments: [{ buckets }] } }];
  return readDashboard({
    dashboard: { metric: 'views', metrics, timespan: '30d', timespans: [] },
  }).points;
};

// With 16 points the even indexes are hidden, so index 1 (01/02) comes first and index 15 (01/16)
// last.
test.each([
  [15, ['01/01', '01/02', '01/03', '01/04', '01/05']],
  [16, ['01/02', '01/04', '01/06', '01/08', '01/10']],
])('of %i points these have a label', (days, first) => {
  const labels = read(days).flatMap(({ label, hidesLabel }) => (hidesLabel ? [] : label));
  expect(labels.slice(0, 5)).toEqual(first);
  expect(labels.at(-1)).toBe(`01/${days}`);
});
