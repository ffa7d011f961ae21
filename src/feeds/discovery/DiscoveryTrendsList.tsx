import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { MText } from '@/kit/typography/MText';
import { InjectItem } from '@/models/feeds/InjectItem';

import { FeedListSticky, type FeedListStickyHandle } from '../lists/FeedListSticky';
import { DiscoveryTagsManager, type DiscoveryTagsManagerControls } from './DiscoveryTagsManager';
import { DiscoveryTrendPlaceHolder } from './DiscoveryTrendPlaceHolder';
import { DiscoveryTrendsListItem } from './DiscoveryTrendsListItem';
import type { DiscoveryV2Store } from './DiscoveryV2Store';

/** Shows the spinner above the list, in points. */
const ABOVE_TOP = -65;

const styles = themedStyleSheet({
  trends: ['borderBottom6x', 'bcolorPrimaryBorder'],
  addTags: ['colorSecondaryText', 'fontXL', 'textCenter', 'marginBottom4x'],
});

export interface DiscoveryTrendsListProps {
  store: DiscoveryV2Store;
  /** Only what is for members of the Zuro plan. */
  zuro?: boolean;
  /** Slides out of sight while the list is scrolled down. */
  header?: ReactElement;
  /** Asks the member to choose some tags by default. */
  emptyMessage?: ReactElement;
}

/** What the network talks about, chosen for the member, and posts about it. */
export const DiscoveryTrendsList = observer(function DiscoveryTrendsList({
  store,
  zuro,
  header,
  emptyMessage,
}: DiscoveryTrendsListProps) {
  const { allFeed, loading, refreshing } = store;
  const list = useRef<FeedListStickyHandle>(null);
  const manager = useRef<DiscoveryTagsManagerControls>(null);

  // Before the first page, which takes its place below.
  useState(() => {
    if (!allFeed.injectItems?.length) {
      allFeed.setInjectedItems([new InjectItem(0, 'header', () => <Trends store={store} />)]);
    }
  });

  useEffect(() => {
    if (store.trends.length > 0) return;
    void store.loadTags(zuro);
    void store.loadTrends(zuro);
    if (!allFeed.loaded) void allFeed.fetch();
  }, [store, allFeed, zuro]);

  useEffect(() => {
    // An iPhone would stay there when the spinner has gone, with a gap above the list.
    list.current?.scrollToOffset({ offset: refreshing ? ABOVE_TOP : 0, animated: true });
  }, [refreshing]);

  const refresh = () => {
    void store.refreshTrends(zuro, false);
    return allFeed.refresh();
  };
  const isBusy = loading || refreshing || allFeed.loading || allFeed.refreshing;
  return (
    <FeedListSticky
      ref={list}
      // Not in the empty message, which gives way to a spinner as soon as the choice is saved.
      bottomComponent={<DiscoveryTagsManager ref={manager} onSaved={() => void refresh()} />}
      emptyMessage={
        isBusy ? (
          <CenteredLoading />
        ) : (
          (emptyMessage ?? <AddTags onPress={() => manager.current?.present()} />)
        )
      }
      feedStore={allFeed}
      header={header}
      onRefresh={refresh}
      refreshing={refreshing}
    />
  );
});

const Trends = observer(function Trends({ store }: { store: DiscoveryV2Store }) {
  const { trends, loading } = store;
  if (trends.length === 0) return loading ? <DiscoveryTrendPlaceHolder /> : null;
  return (
    <View style={styles.trends}>
      {trends.map((trend, index) => (
        <DiscoveryTrendsListItem key={index} data={trend} isHero={index === 0} />
      ))}
    </View>
  );
});

function AddTags({ onPress }: { onPress: () => void }) {
  const { i18n } = serviceLocator;
  const { height } = useWindowDimensions();
  return (
    <Column align="centerBoth" containerStyle={{ height: height / 2 }}>
      <MText style={styles.addTags}>{i18n.t('discovery.addTags')}</MText>
      <LegacyButton onPress={onPress} text={i18n.t('discovery.selectTags')} />
    </Column>
  );
}
