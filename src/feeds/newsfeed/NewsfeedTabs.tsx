/*
 * Draws the tab bar from the store's feed type and writes a pressed tab back to the store. No
 * selection is kept here: the observer renders again once the store has changed.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';

import { IS_TENANT, NEWSFEED_FORYOU_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { TopbarTabbar, type TopbarTab } from '@/kit/topbar/TopbarTabbar';
import type { FeedType, NewsfeedStore } from '@/models/stores/NewsfeedStore';

interface NewsfeedTabsProps {
  newsfeed: Pick<NewsfeedStore, 'feedType' | 'changeFeedType'>;
}

/** Chooses between the newsfeeds that there are on this network. */
export const NewsfeedTabs = observer(function NewsfeedTabs({ newsfeed }: NewsfeedTabsProps) {
  const { feedType } = newsfeed;
  const isMissing = IS_TENANT && feedType === 'groups';

  // The store is changed in an effect because rendering must not alter what observers read. Until
  // it has run, 'groups' is current without a tab to match.
  useEffect(() => {
    if (isMissing) newsfeed.changeFeedType('latest');
  }, [isMissing, newsfeed]);

  return (
    <TopbarTabbar
      current={feedType}
      onChange={(type) => newsfeed.changeFeedType(type)}
      tabs={getTabs()}
    />
  );
});

/**
 * The order here is the order on the screen. With everything on it is for-you, latest, top,
 * groups; a tenant without for-you gets latest, top.
 */
function getTabs(): TopbarTab<FeedType>[] {
  const { i18n } = serviceLocator;
  const tabs: TopbarTab<FeedType>[] = [
    { id: 'latest', title: i18n.t('newsfeed.latestPosts') },
    { id: 'top', title: i18n.t('newsfeed.topPosts') },
  ];
  if (!IS_TENANT) tabs.push({ id: 'groups', title: i18n.t('newsfeed.groups') });
  if (NEWSFEED_FORYOU_ENABLED) {
    tabs.unshift({ id: 'for-you', title: i18n.t('newsfeed.foryouPosts') });
  }
  return tabs;
}
