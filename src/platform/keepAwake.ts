import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/**
 * Keeps the screen from going dark, until told otherwise. A browser may refuse.
 *
 * @param holder whoever else keeps it on goes on doing so
 */
export function setKeepAwake(isAwake: boolean, holder?: 'camera'): void {
  const change = isAwake ? activateKeepAwakeAsync(holder) : deactivateKeepAwake(holder);
  change.catch(() => {});
}
