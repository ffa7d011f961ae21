import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FeedStore } from '@/models/feeds/FeedStore';

/** The best of what the member has not seen yet, with a store that lives as long as the screen. */
export function useTopFeed(): FeedStore {
  const [store] = useState(() =>
    new FeedStore()
      .setMetadata(serviceLocator.resolve('metadata').setSource('top-feed').setMedium('feed'))
      .setEndpoint('api/v3/newsfeed/feed/unseen-top')
      .setInjectBoost(true)
      .setLimit(12),
  );
  return store;
}
