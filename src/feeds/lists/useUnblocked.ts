import { compareStructural, computed } from 'mobx';
import { useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';

/** Another set only once it holds others. */
const blockedGuids = computed(() => new Set(serviceLocator.resolve('blockList').getList()), {
  equals: compareStructural,
});

/**
 * Leaves out the posts of blocked members. They go at once, and are back if the server refuses it. For
 * observers.
 */
export function useUnblocked<Row>(items: readonly Row[]): readonly Row[] {
  const blocked = blockedGuids.get();
  return useMemo(
    () =>
      blocked.size === 0
        ? items
        : items.filter((item) => !(item instanceof ActivityModel && blocked.has(item.owner_guid))),
    [items, blocked],
  );
}
