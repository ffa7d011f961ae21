/*
 * Lists the members of the group in the surrounding group context, and renders nothing where that
 * context has no members store. The store holds the members, the loading flag and the failure, and
 * the observers here redraw as it changes. The first page, the end of the list and the retry
 * button all go through its `loadMore`. Other list props are passed on, so that a tab can bring
 * its own scroll view, while data, keys, paging and rows are settled here.
 */
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type Ref, useCallback, useEffect } from 'react';

import { FeedListEmpty } from '@/feeds/lists/FeedListEmpty';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { FROM_TOP } from '@/kit/lists/FROM_TOP';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { UserModel } from '@/models/entities/UserModel';
import { useGroupContext } from '@/posts/contexts/GroupContext';

import { GroupMemberListItem } from './GroupMemberListItem';
import { memberMenuPress } from './memberMenuPress';
import type { GroupMembersStore } from './useGroupMembersStore';

/** So early that a quick reader does not get to the end. */
const SCREENS_AHEAD = 5;

const styles = themedStyleSheet({
  row: ['alignSelfCenterMaxWidth'],
  // Leaves the last menu clear of the button that floats over the list.
  footer: [{ paddingBottom: 90 }],
});

export interface GroupMembersListProps extends Omit<
  FlashListProps<UserModel>,
  'data' | 'renderItem'
> {
  group: GroupModel;
  ref?: Ref<FlashListRef<UserModel>>;
}

/** The members of the group on whose screen it stands. */
export function GroupMembersList(props: GroupMembersListProps) {
  const store = useGroupContext()?.feedMembersStore;
  return store ? <MembersOf {...props} store={store} /> : null;
}

const MembersOf = observer(function MembersOf({
  group,
  store,
  ...listProps
}: GroupMembersListProps & { store: GroupMembersStore }) {
  const { members } = store;
  const isOwner = Boolean(group['is:owner']);
  const isModerator = Boolean(group['is:moderator']);
  // Stays the same function as long as group and store do, so that `renderItem`, which depends on
  // it, does not change with each render.
  const openMenu = useCallback(
    (member: UserModel) => memberMenuPress(member, group, store),
    [group, store],
  );
  const renderItem = useCallback(
    ({ item }: { item: UserModel }) => (
      <GroupMemberListItem
        channel={item}
        containerStyles={styles.row}
        isModerator={isModerator}
        isOwner={isOwner}
        moderated={store.moderated}
        onMenuPress={openMenu}
      />
    ),
    [isOwner, isModerator, openMenu, store],
  );
  const loadMore = () => {
    // What has failed is asked for again by the member alone.
    if (!members.errorLoading) void store.loadMore();
  };

  // The store belongs to the screen's context and outlives this list. A list that mounts again
  // over loaded members therefore asks for nothing.
  useEffect(() => {
    if (!store.members.loaded) void store.loadMore();
  }, [store]);

  // The order of the props matters. Those before `listProps` are defaults that the caller can
  // replace; those after it, from the data to `renderItem`, can not be replaced. Copying the
  // entities reads them during the observer's render and gives the list a new array, so that a
  // change made in place is drawn as well.
  return (
    <FlashList
      ListEmptyComponent={
        members.loaded ? <FeedListEmpty emptyMessage={serviceLocator.i18n.t('emptyList')} /> : null
      }
      ListFooterComponent={<Footer store={store} />}
      ListFooterComponentStyle={styles.footer}
      keyboardDismissMode="on-drag"
      // Another search shows its first member, not the one that the last has found.
      maintainVisibleContentPosition={FROM_TOP}
      keyboardShouldPersistTaps="handled"
      {...listProps}
      data={[...members.entities]}
      keyExtractor={getGuid}
      onEndReached={loadMore}
      onEndReachedThreshold={SCREENS_AHEAD}
      renderItem={renderItem}
    />
  );
});

const getGuid = ({ guid }: UserModel) => guid;

/**
 * Loading goes before the error, so a retry shows the spinner in place of the old message. The
 * message depends on what is there already: with no members it is `cantLoad`, with one or more
 * `cantLoadMore`.
 */
const Footer = observer(function Footer({ store }: { store: GroupMembersStore }) {
  const { loading, members } = store;
  if (loading) return <CenteredLoading />;
  if (!members.errorLoading) return null;
  return (
    <ErrorLoading
      message={serviceLocator.i18n.t(members.entities.length > 0 ? 'cantLoadMore' : 'cantLoad')}
      tryAgain={() => void store.loadMore()}
    />
  );
});
