import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';

import { minutes } from '@/foundation/i18n/minutes';

interface ChatDateProps {
  /** In Unix seconds. */
  time: number | string;
  /** Leaves the time of day out for other days than today. */
  short?: boolean;
}

/**
 * When something was said, as exactly as it matters by now: past midnight it tells the day. Observed by
 * itself, so that nothing around it is drawn anew.
 */
export const ChatDate = observer(function ChatDate({ time, short = false }: ChatDateProps) {
  const date = dayjs.unix(Number(time));
  const now = dayjs();
  minutes.reportObserved();
  // Other languages have words for "am" and "pm" that do not stand behind the hour.
  const hour = date.locale('en').format('h:mma');
  if (date.isSame(now, 'day')) return hour;
  const day = date.format(date.isSame(now, 'year') ? 'MMM DD' : 'MMM D YYYY');
  return short ? day : `${day} ${hour}`;
});
