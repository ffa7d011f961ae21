import { useEffect, useLayoutEffect, useState } from 'react';

import { IS_IPAD } from '@/foundation/config/constants';
import { decode } from '@/frame/links/decode';
import { Part } from '@/frame/navigation/parts';
import type { RouteParams, RouteScreenProps } from '@/frame/navigation/routes';
import { Screen } from '@/kit/screens/Screen';

import { DiscoverySearchHeader } from './DiscoverySearchHeader';
import { DiscoverySearchList } from './DiscoverySearchList';
import { DiscoveryV2SearchStore } from './DiscoveryV2SearchStore';
import { DiscoveryV2SearchStoreContext } from './DiscoveryV2SearchStoreContext';

/** Posts, channels and groups that a text finds. */
export default function DiscoverySearchScreen({
  navigation,
  route: { params },
}: RouteScreenProps<'DiscoverySearch'>) {
  const [store] = useState(() => new DiscoveryV2SearchStore());
  // Before the first frame, which would show another tab.
  useLayoutEffect(() => apply(store, params), [store, params]);
  useEffect(() => () => store.reset(), [store]);

  const goBack = () => {
    store.reset();
    navigation.goBack();
  };
  return (
    <DiscoveryV2SearchStoreContext value={store}>
      <Screen safe>
        <DiscoverySearchHeader onBack={goBack} />
        <DiscoverySearchList navigation={navigation} />
        {!IS_IPAD && <Part name="CaptureFab" />}
      </Screen>
    </DiscoveryV2SearchStoreContext>
  );
}

/** A tab or a kind of posts that the route does not name stays as it is. */
function apply(store: DiscoveryV2SearchStore, params: RouteParams['DiscoverySearch'] = {}): void {
  const { q = '', query = decode(q) ?? q, f, t, plus, zuro = plus } = params;
  if (f) store.setAlgorithm(f);
  if (t) store.setFilter(t);
  store.setQuery(query, Boolean(zuro) && zuro !== 'false');
}
