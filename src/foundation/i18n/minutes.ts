import { createAtom } from 'mobx';

const MINUTE = 60 * 1000;

let timer: ReturnType<typeof setInterval>;

/** Has observers draw anew what depends on the time of day: a screen may stay open for hours. */
export const minutes = createAtom(
  'minutes',
  () => {
    timer = setInterval(() => minutes.reportChanged(), MINUTE);
  },
  () => clearInterval(timer),
);
