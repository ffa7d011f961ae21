/*
 * Shows a feed of posts to reply to, or one of two boxes of offers, depending on the tab. Tab and
 * filter are local state, and together they decide the address of the list, the address of the
 * count and the key under which the list is mounted. The tab can be set by the route, by the tab
 * bar or by the notice above the feed, and each of these goes through `changeTab`, so that the
 * filter starts afresh with the tab.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';

import { SupervelmOnboardingOverlay } from '@/composer/offer/SupervelmOnboardingOverlay';
import { FeedListV2 } from '@/feeds/lists/FeedListV2';
import { SeeLatestButton } from '@/feeds/lists/SeeLatestButton';
import { useDismissible } from '@/feeds/lists/useDismissible';
import { PendingSupervelmNotice } from '@/feeds/notices/noticeCards';
import { GOOGLE_PLAY_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useRoomBelowHeader } from '@/frame/explainer/useRoomBelowHeader';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { IconButton } from '@/kit/icons/IconButton';
import { OffsetList, type OffsetListHandle } from '@/kit/lists/OffsetList';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { TopbarTabbar } from '@/kit/topbar/TopbarTabbar';
import { B1 } from '@/kit/typography/texts';
import { FeedStore } from '@/models/feeds/FeedStore';
import { StripeConnectButton } from '../payouts/StripeConnectButton';
import {
  SupervelmConsoleFeedFilter,
  OFFER_FILTERS,
  type OfferFilter,
} from './SupervelmConsoleFeedFilter';
import { SupervelmRequest } from './SupervelmRequest';
import { SupervelmRequestModel } from './SupervelmRequestModel';

const TABS = ['feed', 'inbound', 'outbound'] as const;
type Tab = (typeof TABS)[number];

/**
 * Keys of the translations, which differ from the tab ids for `feed`.
 */
const TITLES = { feed: 'explore', inbound: 'inbound', outbound: 'outbound' } as const;
/**
 * The server's names for the two boxes. `feed` has none, so `BOXES[tab]` compiles only where the
 * tab is known not to be `feed`.
 */
const BOXES = { inbound: 'inbox', outbound: 'outbox' } as const;

/**
 * Made once for the module, as the constant doesn't change while the app runs. Where it is
 * undefined the list gets no header.
 */
const PAYOUTS = GOOGLE_PLAY_STORE ? undefined : (
  <StripeConnectButton background="secondary" bottom="L" top="M" />
);

/**
 * Received offers start with those that wait for an answer; the other tabs start with everything.
 */
const getFilter = (tab: Tab): OfferFilter => (tab === 'inbound' ? 'pending' : 'all');

/**
 * The cast is needed because `includes` on the tuple would accept only its own three values, while
 * a route can carry any string. An unknown tab opens the feed.
 */
const isTab = (tab?: string): tab is Tab => (TABS as readonly (string | undefined)[]).includes(tab);

/**
 * This and the two render functions live outside the component, so the list gets the same
 * functions on each render.
 */
const toModels = (records: never[]) => SupervelmRequestModel.createMany(records);
const renderReceived: ListRenderItem<SupervelmRequestModel> = ({ item }) => (
  <SupervelmRequest request={item} />
);
const renderSent: ListRenderItem<SupervelmRequestModel> = ({ item }) => (
  <SupervelmRequest outbound request={item} />
);

/** The offers for paid replies that a member has received and made, and those of everybody else. */
export default observer(function SupervelmConsoleScreen({
  navigation,
  route,
}: RouteScreenProps<'SupervelmConsole'>) {
  const { i18n } = serviceLocator;
  const { params } = route;
  const asked = params?.tab;
  const [tab, setTab] = useState<Tab>(isTab(asked) ? asked : 'feed');
  const [filter, setFilter] = useState<OfferFilter>(asked === 'outbound' ? 'all' : 'pending');
  const { isDismissed } = useDismissible('supervelm:onboarding:producer');
  const room = useRoomBelowHeader();
  const list = useRef<OffsetListHandle>(null);

  const changeTab = (next: Tab) => {
    setTab(next);
    setFilter(getFilter(next));
  };
  // A link to the console that is open already leads to its tab.
  useEffect(() => {
    // Runs whenever the route gets a new `params` object, even with the same tab, and so also
    // resets a filter the member has chosen.
    if (isTab(params?.tab)) changeTab(params.tab);
  }, [params]);

  const status = OFFER_FILTERS[filter];
  // List and count share this query, so the button counts the kind of offers that the list shows.
  // For `all` it is empty.
  const query = status ? `?status=${status}` : '';
  // An empty `pending` list gives way to `all`. The new filter changes the key of the list, which
  // is mounted anew and fetches again. An empty `all` list stays as it is, so this can't go round
  // in circles.
  const showAllInsteadOfNone = useCallback(
    (offers: SupervelmRequestModel[]) => {
      if (!offers.length && filter === 'pending') setFilter('all');
    },
    [filter],
  );
  return (
    <Screen onlyTopEdge safe>
      <ScreenHeader
        back
        extra={
          !GOOGLE_PLAY_STORE &&
          isDismissed && (
            <IconButton
              accessibilityLabel={i18n.t('moreScreen.settings')}
              name="settings"
              onPress={() => navigation.push('SupervelmSettingsScreen')}
            />
          )
        }
        onTitlePress={() => list.current?.scrollToTop()}
        title="Supervelm"
      />
      <TopbarTabbar
        current={tab}
        onChange={changeTab}
        right={
          tab !== 'feed' && (
            <SupervelmConsoleFeedFilter
              containerStyles={{ paddingRight: 16 }}
              onFilterChange={setFilter}
              value={filter}
            />
          )
        }
        tabs={TABS.map((id) => ({ id, title: i18n.t(TITLES[id]) }))}
      />
      {tab === 'feed' ? (
        <ExploreFeed onOpenInbound={() => changeTab('inbound')} />
      ) : (
        <>
          <OffsetList
            key={`${tab}${filter}`}
            ref={list}
            fetchEndpoint={`api/v3/supervelm/${BOXES[tab]}${query}`}
            map={toModels}
            ListEmptyComponent={
              <B1 align="center" color="secondary" vertical="XL">
                {i18n.t('discovery.nothingToShow')}
              </B1>
            }
            header={PAYOUTS}
            offsetPagination
            onListUpdate={showAllInsteadOfNone}
            renderItem={tab === 'outbound' ? renderSent : renderReceived}
          />
          <SeeLatestButton
            countEndpoint={`api/v3/supervelm/${BOXES[tab]}/count${query}`}
            onPress={async () => {
              // The handle is null while no list is mounted, hence the optional calls.
              list.current?.scrollToTop();
              list.current?.refreshList();
            }}
          />
        </>
      )}
      <SupervelmOnboardingOverlay style={room} type="producer" />
    </Screen>
  );
});

/** Posts that somebody would pay for a reply to. */
const ExploreFeed = observer(function ExploreFeed({
  onOpenInbound,
}: {
  onOpenInbound: () => void;
}) {
  // The initialiser runs once per mount, so renders share one store. Leaving the tab unmounts the
  // feed, and coming back makes a new store.
  const [feed] = useState(() =>
    new FeedStore().setEndpoint('api/v3/newsfeed/supervelms').setInjectBoost(false).setLimit(15),
  );
  const notices = serviceLocator.resolve('inFeedNotices');
  useEffect(() => {
    void feed.fetchRemoteOrLocal();
    void notices.load();
  }, [feed, notices]);
  // Without such a notice this is undefined and the feed has no header.
  const isPending = notices.getNotice('supervelm-pending')?.should_show;
  return (
    <FeedListV2
      feedStore={feed}
      ListHeaderComponent={
        isPending ? (
          <PendingSupervelmNotice name="supervelm-pending" onPress={onOpenInbound} />
        ) : null
      }
    />
  );
});
