import { perAccount } from '../sessions/accountBoundary';

/** Something that the member changes on the server, in one step or in several. */
interface Changing {
  /** Whether a record that came at that time may have been read before the last change. */
  isNewerThan(time: number): boolean;
}

const latest = perAccount(() => new Map<string, Changing>());

/**
 * For a screen that has just read what it lets the member change. Who has left it with a change on its way
 * comes back to that change: what was read may be from before.
 */
export function resumeChanges<Changed extends Changing>(name: string, read: Changed): Changed {
  const known = latest().get(name);
  if (known?.isNewerThan(Date.now())) return known as Changed;
  latest().set(name, read);
  return read;
}
