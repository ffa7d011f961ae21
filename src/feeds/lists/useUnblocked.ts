import { useMemo } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';

/**
 * Leaves out the posts of blocked members. They go at once, and are back if the server refuses it. For
 * observers.
 */
export function useUnblocked<Row>(items: readonly Row[]): readonly Row[] {
  const blocked = serviceLocator.resolve('blockList').getList();
  return useMemo(
    () =>
      blocked.size === 0
        ? items
        : items.filter((item) => !(item instanceof ActivityModel && blocked.has(item.owner_guid))),
    [items, blocked],
  );
}
