import { useEffect } from 'react';

import { prefetchFeed } from '@/network/queries/useInfiniteFeedQuery';
import { fetchNotificationsPage, getQueryKey, RETENTION } from './fetchNotificationsPage';
import { type FilterId, toFilter } from './filters';

interface PrefetchNotificationsProps {
  /** Define it outside of the component: another list is read anew. */
  tabs: readonly FilterId[];
}

/** Reads the first page of each filter, so that it opens at once. */
export function PrefetchNotifications({ tabs }: PrefetchNotificationsProps) {
  useEffect(() => {
    for (const filter of tabs.map(toFilter)) {
      const fetchPage = (offset: string) => fetchNotificationsPage(offset, filter);
      void prefetchFeed(getQueryKey(filter), fetchPage, RETENTION);
    }
  }, [tabs]);
  return null;
}
