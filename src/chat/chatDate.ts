import dayjs from 'dayjs';

import { minutes } from '@/foundation/i18n/minutes';

/**
 * When something was said, as exactly as it matters by now. Observers follow it past midnight.
 *
 * @param time in Unix seconds
 * @param short leaves the time of day out for other days than today
 */
export function chatDate(time: number | string, short = false): string {
  const date = dayjs.unix(Number(time));
  const now = dayjs();
  minutes.reportObserved();
  // Other languages have words for "am" and "pm" that do not stand behind the hour.
  const hour = date.locale('en').format('h:mma');
  if (date.isSame(now, 'day')) return hour;
  const day = date.format(date.isSame(now, 'year') ? 'MMM DD' : 'MMM D YYYY');
  return short ? day : `${day} ${hour}`;
}
