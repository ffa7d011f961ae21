/*
 * Shows the discovery section: a top bar and, below it, the list that belongs to the active tab of
 * the shared store. A tab named by a link is put into the store before any list is mounted, and
 * from then on the store alone decides what is drawn. The transition keeps the old list mounted
 * for a moment, which is why each list has its own ref. Pressing the section's own tab scrolls up
 * and refreshes.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import {
  type ReactElement,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import useLatestCallback from 'use-latest-callback';

import { IS_IOS, IS_IPAD } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Part } from '@/frame/navigation/parts';
import type { AppNavigation } from '@/frame/navigation/routes';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import type { OffsetListHandle } from '@/kit/lists/OffsetList';
import { Screen } from '@/kit/screens/Screen';
import { Empty } from '@/kit/status/Empty';
import { Topbar } from '@/kit/topbar/Topbar';
import { InjectItem } from '@/models/feeds/InjectItem';

import { FeedListSticky, type FeedListStickyHandle } from '../lists/FeedListSticky';
import { useOwnTabPress } from '../useOwnTabPress';
import { ChannelsList } from './ChannelsList';
import { DiscoveryHeader } from './DiscoveryHeader';
import { DiscoveryTabTransition } from './DiscoveryTabTransition';
import { DiscoveryTagsList } from './DiscoveryTagsList';
import { DiscoveryTrendsList } from './DiscoveryTrendsList';
import type { DiscoveryTab } from './DiscoveryV2Store';
import { EmptyMessage } from './EmptyMessage';
import { GroupsList } from './GroupsList';
import { TrendingList } from './TrendingList';
import { TrendingTags } from './TrendingTags';
import { useDiscoveryV2Store } from './useDiscoveryV2Store';

interface DiscoveryV2ScreenProps {
  navigation: AppNavigation;
  /** A link may name the tab. */
  route: { params?: { tab?: DiscoveryTab } };
}

/** The same for all lists: they are not drawn anew for it. */
const header = <DiscoveryHeader />;

/** Posts, tags, people and groups beyond those that the member follows. */
function DiscoveryV2Screen({ navigation, route: { params } }: DiscoveryV2ScreenProps) {
  const store = useDiscoveryV2Store();
  const { activeTabId, latestFeed, trendingFeed } = store;
  // One for each tab: the list of the tab before is still there while the next one comes in.
  const latest = useRef<FeedListStickyHandle>(null);
  const trending = useRef<FeedListStickyHandle>(null);
  const supervelms = useRef<FeedListStickyHandle>(null);
  const channels = useRef<OffsetListHandle>(null);
  const groups = useRef<OffsetListHandle>(null);

  // Before the first page, which takes its place below.
  useState(() => {
    // Runs once for each mounted screen, but the feed belongs to a store that can outlive it.
    // Without the check, a later screen would put its own row in place of the one that is there.
    if (!trendingFeed.injectItems?.length) {
      const tags = new InjectItem(0, 'tags', () => <TrendingTags store={store} />);
      trendingFeed.setInjectedItems([tags]);
    }
  });

  // The tab that is open at first has not been chosen, which would load it.
  useEffect(() => {
    // Leaves a feed alone that has its posts or is just getting them, so coming back to the tab
    // does not load it a second time.
    if (activeTabId === 'latest' && !latestFeed.loaded && !latestFeed.loading) {
      void latestFeed.fetchRemoteOrLocal();
    }
  }, [activeTabId, latestFeed]);

  // Reads the tab from the store, not from the render: the effect below calls this right after
  // setting the tab, when the rendered value is still the old one. The function keeps its
  // identity, so it does not set off that effect. A list that is not mounted has an empty ref and
  // is skipped.
  const refreshRecommended = useLatestCallback(() => {
    if (store.activeTabId === 'channels') channels.current?.refreshList();
    if (store.activeTabId === 'groups') groups.current?.refreshList();
  });

  // The content waits for it, or it would load another tab first. A link that is opened again has new
  // parameters, and leads back to its tab.
  const [isTabChosen, setTabChosen] = useState(false);
  // The tab is set first, as the refresh depends on it. On the first run no list is mounted yet
  // and there is nothing to refresh. When a link leads to channels or groups while that list is
  // open, it is loaded anew. As a layout effect, this finishes before the first drawing, so the
  // screen is not seen without its content.
  useLayoutEffect(() => {
    if (params?.tab) {
      store.setTabId(params.tab);
      refreshRecommended();
    }
    setTabChosen(true);
  }, [store, params, refreshRecommended]);

  // The callback has to stay the same between renders, or the effect would run after each of them
  // and not only when the screen gains focus.
  useFocusEffect(useCallback(() => store.clearBadge(), [store]));

  useOwnTabPress(navigation, () => {
    // Goes through all three, as only mounted lists have a ref. During a transition that can be
    // the old list as well as the new one.
    for (const list of [latest, trending, supervelms]) {
      list.current?.scrollToOffset({ offset: 0, animated: true });
    }
    refreshRecommended();
    void store.refreshActiveTab();
  });

  // Called while the screen renders, so what it reads from the stores is observed by the screen.
  // The element goes to the transition, which keeps the one of the tab before until it has slid
  // out.
  const renderTab = (): ReactElement => {
    switch (activeTabId) {
      case 'latest':
        return <FeedListSticky ref={latest} feedStore={latestFeed} header={header} />;
      case 'top':
        return <TrendingList header={header} />;
      case 'foryou':
        return <DiscoveryTrendsList header={header} store={store} />;
      case 'your-tags':
        return <DiscoveryTagsList header={header} store={store} type="your" />;
      case 'trending-tags':
        return (
          <FeedListSticky
            ref={trending}
            emptyMessage={
              <EmptyMessage
                subtitle="The most frequently-used tags on the network will appear here."
                title="Explore topics that are heating up"
              />
            }
            feedStore={trendingFeed}
            header={header}
          />
        );
      case 'supervelm':
        return (
          <FeedListSticky
            ref={supervelms}
            emptyMessage={<NoSupervelms navigation={navigation} />}
            feedStore={store.supervelmsFeed}
            header={header}
          />
        );
      case 'channels':
        return <ChannelsList ref={channels} header={header} />;
      case 'groups':
        return <GroupsList ref={groups} header={header} />;
      default:
        // The member still gets to the other tabs.
        return header;
    }
  };

  // The content is left out until the tab is chosen. Otherwise the list of the tab that was active
  // before would mount and start loading, only to be replaced.
  return (
    <Screen onlyTopEdge={IS_IOS} safe>
      <Topbar navigation={navigation} noInsets shadowLess title="Discovery" />
      {isTabChosen && (
        <DiscoveryTabTransition tab={activeTabId}>{renderTab()}</DiscoveryTabTransition>
      )}
      {!IS_IPAD && <Part name="CaptureFab" />}
    </Screen>
  );
}

export default observer(DiscoveryV2Screen);

/**
 * In place of an empty feed, with a button to the boost settings. Because initial is false, the
 * first screen of that section lies below the settings, and going back leads there.
 */
function NoSupervelms({ navigation }: Pick<DiscoveryV2ScreenProps, 'navigation'>) {
  const { i18n } = serviceLocator;
  return (
    <Empty subtitle={i18n.t('boosts.emptyListSubtitle')} title={i18n.t('boosts.emptyList')}>
      <LegacyButton
        action
        large
        onPress={() =>
          navigation.navigate('More', { screen: 'BoostSettingsScreen', initial: false })
        }
        text={i18n.t('moreScreen.settings')}
      />
    </Empty>
  );
}
