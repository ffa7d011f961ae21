import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import calendar from 'dayjs/plugin/calendar';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';

import { getCalendarForms } from './calendarForms';

dayjs.extend(utc);
dayjs.extend(advancedFormat);
dayjs.extend(localizedFormat);
dayjs.extend(calendar);
// A time is told in minutes up to 49 of them, and in hours for a whole day.
dayjs.extend(relativeTime, {
  thresholds: [
    { l: 's', r: 44, d: 'second' },
    { l: 'm', r: 89 },
    { l: 'mm', r: 49, d: 'minute' },
    { l: 'h', r: 89 },
    { l: 'hh', r: 24, d: 'hour' },
    { l: 'd', r: 35 },
    { l: 'dd', r: 25, d: 'day' },
    { l: 'M', r: 45 },
    { l: 'MM', r: 10, d: 'month' },
    { l: 'y', r: 17 },
    { l: 'yy', d: 'year' },
  ],
});

const SHORT_UNITS = { s: '%ds', m: '1m', mm: '%dm', h: '1h', hh: '%dh' };
/** The same language with the full words for spans of time. */
const FULL_WORDS = 'full';
const LANGUAGES_WITH_SHORT_UNITS = ['en', 'es'];

/** Words of a language for its months, days and spans of time. */
export type DateWords = ILocale;

export const englishDateWords = dayjs.Ls.en as DateWords;

/** All dates that are formatted from now on, by whatever module, use these words. */
export function setDateWords(words: DateWords): void {
  const hasShortUnits = LANGUAGES_WITH_SHORT_UNITS.includes(words.name);
  dayjs.locale({
    ...words,
    ...(hasShortUnits && { relativeTime: { ...words.relativeTime, ...SHORT_UNITS } }),
    calendar: getCalendarForms(words.name),
  } as DateWords);
  dayjs.locale({ ...words, name: FULL_WORDS }, undefined, true);
}

/** How long it is between two times, in full words: "an hour". */
export function describeSpan(milliseconds: number): string {
  return dayjs(0).locale(FULL_WORDS).to(milliseconds, true);
}
