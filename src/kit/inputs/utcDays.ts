import dayjs, { type Dayjs } from 'dayjs';

import '@/foundation/i18n/dates';

const FORMAT = 'YYYY-MM-DD';

/** A date, its text "YYYY-MM-DD", or nothing yet. */
export type DayValue = Date | string | null | undefined;

/** The day "YYYY-MM-DD" of a date, wherever the device is. */
export function getUtcDay(value: DayValue | Dayjs): string | undefined {
  return value ? dayjs.utc(value).format(FORMAT) : undefined;
}

/** The weeks that a month touches, each with its seven days, in the order of the current language. */
export function getWeeks(month: Dayjs): Dayjs[][] {
  const firstDay = month.startOf('month').startOf('week');
  const lastDay = month.endOf('month');
  const weeks = Math.ceil((lastDay.diff(firstDay, 'day') + 1) / 7);
  return Array.from({ length: weeks }, (_, week) =>
    Array.from({ length: 7 }, (_, day) => firstDay.add(week * 7 + day, 'day')),
  );
}
