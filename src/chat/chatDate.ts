import dayjs from 'dayjs';

/**
 * When something was said, as exactly as it matters by now.
 *
 * @param time in Unix seconds
 * @param short leaves the time of day out for other days than today
 */
export function chatDate(time: number | string, short = false): string {
  const date = dayjs.unix(Number(time));
  const now = dayjs();
  if (date.isSame(now, 'day')) return date.format('h:mma');
  const day = date.isSame(now, 'year') ? 'MMM DD' : 'MMM D YYYY';
  return date.format(short ? day : `${day} h:mma`);
}
