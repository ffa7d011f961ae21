import dayjs from 'dayjs';

/** The local day of a time in seconds, with its name. */
export const dateFormat = (seconds: number) => dayjs.unix(seconds).format('ddd, MMM D, YYYY');

/** The local time of day of a time in seconds. */
export const timeFormat = (seconds: number) => dayjs.unix(seconds).format('HH:mm');
