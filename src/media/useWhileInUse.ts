import { untracked } from 'mobx';

import { useIsAppInUse } from '@/platform/useIsAppInUse';

/**
 * What changes several times a second, for observers. They rest while the member is in another app: Android would
 * otherwise keep all that is drawn meanwhile, and go through hours of it when they come back.
 */
export const useWhileInUse = <Value>(read: () => Value): Value =>
  useIsAppInUse() ? read() : untracked(read);
