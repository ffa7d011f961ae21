import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the screen from going dark, until told otherwise. A browser may refuse. */
export function setKeepAwake(isAwake: boolean): void {
  const change = isAwake ? activateKeepAwakeAsync() : deactivateKeepAwake();
  change.catch(() => {});
}
