/*
 * Draws the tab bar of a channel and the body of the chosen tab. The choice lives in the store: a
 * press calls `setTab`, and the observer renders again with the new `tab`. The feed adds a filter
 * over the right end of the bar and the scheduled bar below it. The other bodies are mounted when
 * chosen and unmounted when left, so whatever they keep in local state starts afresh each time.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Platform, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FeedFilter } from '@/feeds/lists/FeedFilter';
import { useModelEvent } from '@/feeds/useModelEvent';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FadeView } from '@/kit/status/FadeView';
import { type TopbarTab, TopbarTabbar } from '@/kit/topbar/TopbarTabbar';
import { UserModel } from '@/models/entities/UserModel';
import type { ChannelStore, ChannelTab } from '../createChannelStore';
import { ChannelAboutTab } from './ChannelAboutTab';
import { ChannelGroupsTab } from './ChannelGroupsTab';
import { MembershipsTab } from './MembershipsTab';
import { ScheduledBar } from './ScheduledBar';

/**
 * Shared by the fade, the left padding of the toggle and the right padding of the bar; the three
 * must agree for the tabs to vanish under the fade and not under the toggle.
 */
const FADE_LENGTH = 30;

const styles = themedStyleSheet({
  page: ['bgPrimaryBackground'],
  bar: ['borderBottom4x', 'bcolorPrimaryBorder'],
  filter: [
    'bgPrimaryBackground',
    // Above the line under the tabs.
    { position: 'absolute', top: 0, bottom: 4, right: 0, justifyContent: 'center' },
  ],
  filterToggle: [{ paddingLeft: FADE_LENGTH + 4, paddingRight: 16 }],
});

/**
 * Exported because `MembershipsTab` takes the same props and hands navigation and route on to the
 * screen it embeds.
 */
export interface ChannelTabsProps extends Pick<
  RouteScreenProps<'Channel'>,
  'navigation' | 'route'
> {
  store: ChannelStore;
}

/** Chooses between what a channel has, and holds all of it but the posts. */
export const ChannelTabs = observer(function ChannelTabs({
  store,
  navigation,
  route,
}: ChannelTabsProps) {
  // A starting width until `onLayout` reports the real one. The bar is padded by the width less
  // the fade: 50 gives 20, and a measured 90 gives 60, which leaves the last 30 points of the tabs
  // beneath the fade.
  const [filterWidth, setFilterWidth] = useState(50);
  const { tab } = store;
  const isFeed = tab === 'feed';
  // Here, or where a locked post was opened.
  useModelEvent(UserModel, 'joinedMembership', ({ guid }) => {
    // The event comes for any user, so other channels are passed over. Loading the tiers again
    // lets what depends on them see the new membership.
    if (guid === store.channel?.guid) void store.loadTiers();
  });
  return (
    <View style={styles.page}>
      <View>
        <TopbarTabbar
          containerStyle={[styles.bar, isFeed && { paddingRight: filterWidth - FADE_LENGTH }]}
          current={tab}
          onChange={(id) => store.setTab(id)}
          tabs={getTabs(store)}
        />
        {isFeed && (
          <FadeView
            fadeLength={FADE_LENGTH}
            fades={['left']}
            onLayout={({ nativeEvent }) => setFilterWidth(nativeEvent.layout.width)}
            style={styles.filter}
          >
            <FeedFilter containerStyles={styles.filterToggle} dateRange store={store} />
          </FadeView>
        )}
      </View>
      {isFeed && <ScheduledBar store={store} />}
      {tab === 'memberships' && (
        <MembershipsTab navigation={navigation} route={route} store={store} />
      )}
      {tab === 'groups' && <ChannelGroupsTab store={store} />}
      {tab === 'about' && <ChannelAboutTab navigation={navigation} store={store} />}
    </View>
  );
});

/**
 * Reads `tiers` while the observer renders, so where memberships may be shown their tab appears as
 * soon as the tiers arrive.
 */
function getTabs({ tiers }: ChannelStore): TopbarTab<ChannelTab>[] {
  const { i18n } = serviceLocator;
  const tabs: TopbarTab<ChannelTab>[] = [
    { id: 'feed', title: i18n.t('feed') },
    { id: 'groups', title: i18n.t('groups.title') },
    { id: 'about', title: i18n.t('about') },
  ];
  // Apple lets nobody sell memberships but through its own shop.
  const hasMemberships = Platform.OS !== 'ios' && tiers.length > 0;
  if (hasMemberships) {
    // Inserted at index 1, which gives feed, memberships, groups, about.
    tabs.splice(1, 0, { id: 'memberships', title: i18n.t('settings.otherOptions.b1') });
  }
  return tabs;
}
