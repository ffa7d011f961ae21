import type { ComponentType } from 'react';

import type { AppStores } from '@/models/stores/StoreMap';
import { useStores } from '@/models/stores/useStores';

export interface WithSearchResultStoreProps {
  searchResultStore?: AppStores['searchBar'];
}

/** Gives a component the store that keeps what the member searched for, unless it is given another. */
export function withSearchResultStore<Props extends WithSearchResultStoreProps>(
  Component: ComponentType<Props>,
): ComponentType<Props> {
  function WithSearchResultStore(props: Props) {
    return <Component searchResultStore={useStores().searchBar} {...props} />;
  }
  WithSearchResultStore.displayName = `withSearchResultStore(${Component.displayName ?? Component.name})`;
  return WithSearchResultStore;
}
