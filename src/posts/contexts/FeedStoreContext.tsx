import { createContext, type ComponentType, useContext } from 'react';

import type { FeedStore } from '@/models/feeds/FeedStore';

/** The store of the list that shows a post; null outside of such a list. */
export const FeedStoreContext = createContext<FeedStore | null>(null);

export function useFeedStore(): FeedStore | null {
  return useContext(FeedStoreContext);
}

/** Lets what a list shows reach the list's store. */
export function withFeedStoreProvider<Props extends { feedStore: FeedStore }>(
  Component: ComponentType<Props>,
): ComponentType<Props> {
  function WithFeedStoreProvider(props: Props) {
    return (
      <FeedStoreContext.Provider value={props.feedStore}>
        <Component {...props} />
      </FeedStoreContext.Provider>
    );
  }
  WithFeedStoreProvider.displayName = `withFeedStoreProvider(${Component.displayName ?? Component.name})`;
  return WithFeedStoreProvider;
}
