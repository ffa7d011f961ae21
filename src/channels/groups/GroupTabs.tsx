/*
 * Draws a group's header, its tabs for latest posts, top posts and members, and the search field
 * above them, all fed by the stores in the group context. The tab index decides which store a
 * search or a pull to refresh works on, and it is kept in the user's storage for the next group.
 * Model events keep the lists up to date: a new post goes on top, and joining or leaving reloads
 * what that changes. As long as a private group is closed to the viewer, a notice stands in place
 * of the lists.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Route } from 'react-native-tab-view';

import { FeedFilter } from '@/feeds/lists/FeedFilter';
import { useModelEvent } from '@/feeds/useModelEvent';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { pushActionSheet } from '@/kit/sheets/pushActionSheet';
import { H4 } from '@/kit/typography/texts';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { GroupModel } from '@/models/entities/GroupModel';
import type { FeedStore } from '@/models/feeds/FeedStore';
import { type GroupContextValue, useGroupContext } from '@/posts/contexts/GroupContext';

import { SearchTopBar } from '../SearchTopBar';
import { AnimatedHeader } from './AnimatedHeader';
import { AnimatedTopHeader, TOP_BAR_HEIGHT } from './AnimatedTopHeader';
import { getGroupActions } from './getGroupActions';
import { GroupMembersList } from './GroupMembersList';
import { HeaderTabView } from './tabs/HeaderTabView';
import { ScrollableAutoWidthTabBar } from './tabs/ScrollableAutoWidthTabBar';
import { ScrollableTabComponent } from './tabs/ScrollableTabComponent';
import { TabFeedList } from './tabs/TabFeedList';
import { TabListScrollView } from './tabs/TabListScrollView';
import { useHeaderTabs } from './tabs/useHeaderTabs';

/**
 * The order counts: the stored number, the array behind `list` and the checks for index 0 all rely
 * on feed, top and members being 0, 1 and 2.
 */
const TABS: Route[] = [
  { key: 'feed', title: 'Latest' },
  { key: 'top', title: 'Top' },
  { key: 'members', title: 'Members' },
];

/** The tab that was last open in any group. */
const STORAGE_KEY = 'GroupTab';

const styles = StyleSheet.create({
  // Between the buttons at both ends, in line with them.
  search: { left: 50, right: 50, marginTop: 1 },
  filter: { position: 'absolute', top: 12, right: 20 },
});

interface GroupTabsProps {
  /** The group is a section of the app. */
  hideBack?: boolean;
}

/** What a group has, side by side under its header. Belongs into a `GroupScreenContextProvider`. */
export const GroupTabs = observer(function GroupTabs({ hideBack }: GroupTabsProps) {
  // The cast holds only inside the provider, which sets all three parts.
  const { group, feedStore, feedMembersStore } = useGroupContext() as Required<GroupContextValue>;
  const { top } = useSafeAreaInsets();
  const { user } = serviceLocator.storages;
  // Read once, on the first render. Without a user storage or a stored number the first tab opens.
  const [index, setIndex] = useState(
    () => tryStorage(STORAGE_KEY, () => user?.getNumber(STORAGE_KEY)) ?? 0,
  );
  const tabs = useHeaderTabs(TABS.length, index);
  // Under a filter or a search the new post may not belong in the list, so it is put on top only
  // when everything is shown, and only if it was posted in this group.
  useModelEvent(ActivityModel, 'newPost', (post) => {
    const isShown = feedStore.filter === 'all' && !feedStore.search;
    if (isShown && post.containerObj?.guid === group.guid) feedStore.feed.prepend(post);
  });

  const isClosed = group.isPrivate && !group.isMember;
  // Begins with the present state, so the first run of the effect below reloads nothing. A ref
  // keeps the last state without causing a render.
  const wasClosed = useRef(isClosed);
  // What had been asked for before the viewer was let in did not come.
  const readAnew = useCallback(() => {
    void feedStore.feed.refresh();
    void feedStore.feedTop.refresh();
  }, [feedStore]);
  useEffect(() => {
    // Only the step from closed to open counts. A viewer who is let in has `true` here and `false`
    // in `isClosed`; one who was a member all along has `false` in both.
    if (wasClosed.current && !isClosed) readAnew();
    wasClosed.current = isClosed;
  }, [isClosed, readAnew]);
  // Who accepts an invitation is shown as a member before the server knows.
  useModelEvent(GroupModel, 'joinedGroup', ({ guid, isPrivate }) => {
    // The posts of a public group do not depend on membership here, so joining one does not reload
    // them.
    if (isPrivate && guid === group.guid) readAnew();
  });
  const readMembersAnew = ({ guid }: GroupModel) => {
    // Members that have not been loaded yet are left alone, since their tab asks for them when it
    // opens. A viewer who has just left a private group finds it closed, and nothing is asked for
    // either.
    const isShown = feedMembersStore.members.loaded && !isClosed;
    if (isShown && guid === group.guid) void feedMembersStore.refresh();
  };
  useModelEvent(GroupModel, 'joinedGroup', readMembersAnew);
  useModelEvent(GroupModel, 'leavedGroup', readMembersAnew);

  const isMembers = TABS[index]?.key === 'members';
  const currentStore = isMembers ? feedMembersStore : feedStore;
  // Picked by position in `TABS`. A stored index beyond 2 would give `undefined`, which both uses
  // below allow for.
  const list = [feedStore.feed, feedStore.feedTop, feedMembersStore.members][index];
  const changeTab = (next: number) => {
    setIndex(next);
    tryStorage(STORAGE_KEY, () => user?.set(STORAGE_KEY, next));
  };
  // The text goes to the store of the open tab. A search for posts from the top tab, index 1,
  // moves to index 0; `setIndex` by itself does not store that move, as `changeTab` would.
  const search = (text: string) => {
    currentStore.setSearch(text);
    // The best posts are not searched.
    if (!isMembers) setIndex(0);
  };
  const openMenu = () =>
    pushActionSheet(
      getGroupActions(group, {
        // Posts and members each have a search field of their own to open or close, so the store
        // of the open tab is asked.
        onSearchGroupPressed: () => currentStore.toggleSearch(),
        feed: feedStore.feed,
      }),
    );
  // On the members tab a pull refreshes through `feedMembersStore`, while the spinner follows its
  // `members`. On the other two tabs the same feed serves for both.
  return (
    <>
      <HeaderTabView
        header={
          <AnimatedHeader
            animationHeaderPosition={tabs.headerPosition}
            group={group}
            hideBack={hideBack}
            top={top}
          />
        }
        isRefreshing={list?.refreshing ?? false}
        minHeaderHeight={top + TOP_BAR_HEIGHT}
        navigationState={{ index, routes: TABS }}
        onIndexChange={changeTab}
        onStartRefresh={() => void (isMembers ? feedMembersStore : list)?.refresh()}
        renderScene={({ route: { key } }) => {
          // Decided before any scene is chosen: the members list loads when it mounts, so it must
          // not mount for a viewer who is shut out.
          if (isClosed) return <ClosedGroup />;
          if (key === 'members') return <MembersScene group={group} />;
          return <FeedScene feedStore={key === 'feed' ? feedStore.feed : feedStore.feedTop} />;
        }}
        renderTabBar={(bar) => (
          <>
            <ScrollableAutoWidthTabBar {...bar} />
            {index === 0 && (
              <View style={styles.filter}>
                <FeedFilter hideBlogs hideLabel store={feedStore} />
              </View>
            )}
          </>
        )}
        tabs={tabs}
      />
      <AnimatedTopHeader
        group={group}
        hideBack={hideBack}
        onMenuPress={openMenu}
        scrollY={tabs.scrollY}
        top={top}
      />
      <SearchTopBar
        // The members are searched apart from the posts.
        key={String(isMembers)}
        containerStyle={styles.search}
        defaultValue={currentStore.search}
        onClosePress={() => currentStore.toggleSearch()}
        onSubmitEditing={({ nativeEvent }) => search(nativeEvent.text)}
        placeholder="Search Group"
        visible={currentStore.showSearch}
      />
    </>
  );
});

const FeedScene = ({ feedStore }: { feedStore: FeedStore }) => (
  <TabFeedList
    displayBoosts="distinct"
    emptyMessage={serviceLocator.i18n.t('emptyList')}
    feedStore={feedStore}
  />
);

/**
 * The list passes the scroll component on to its `FlashList`, which then scrolls as a tab under
 * the header.
 */
const MembersScene = ({ group }: { group: GroupModel }) => (
  <GroupMembersList group={group} renderScrollComponent={TabListScrollView} />
);

const ClosedGroup = () => (
  <ScrollableTabComponent>
    <H4 align="center" vertical="XL">
      {serviceLocator.i18n.t('group.closedMessage')}
    </H4>
  </ScrollableTabComponent>
);
