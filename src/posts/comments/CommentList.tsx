import { BottomSheetFlatList, type BottomSheetFlatListMethods } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import { delay } from 'es-toolkit/promise/delay';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { toThreshold, useHeldPosition } from '@/kit/lists/useHeldPosition';
import { ErrorLoading } from '@/kit/status/ErrorLoading';

import { Comment } from './Comment';
import { CommentInputContext } from './CommentInputContext';
import { CommentListHeader } from './CommentListHeader';
import type { CommentModel } from './CommentModel';
import { PAGE_SIZE } from './CommentListing';
import type { CommentNavigation } from './commentRoutes';
import type { CommentsStore } from './CommentsStore';
import { LoadMore } from './LoadMore';
import { WriteComment } from './WriteComment';

/** The sheet and the first rows have to stand still before the list can scroll, in milliseconds. */
const SETTLING = 600;

/** So close to the top, in points, the list follows new comments. Below, it holds what is being read. */
const TOP_ZONE = 10;
const HELD_POSITION = { minIndexForVisible: 0, autoscrollToTopThreshold: toThreshold(TOP_ZONE) };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // A browser would hold this in its place, not the comments below.
  header: { overflowAnchor: 'none' } as ViewStyle,
});

export interface CommentListProps {
  store: CommentsStore;
  /** Of the sheet: it leads to the replies and back. */
  navigation: CommentNavigation;
}

/** One level of a thread. */
export const CommentList = observer(function CommentList({ store, navigation }: CommentListProps) {
  const list = useRef<BottomSheetFlatListMethods>(null);
  const setStore = useContext(CommentInputContext);
  useFocusEffect(useCallback(() => setStore(store), [setStore, store]));

  // The list scrolls no further than its rows go, so all have to be there where one is looked for. They
  // have to stay when a page of later comments comes above them.
  const [firstRows] = useState(() => (store.focusedCommentUrn ? 2 * PAGE_SIZE : 4));

  // Before the first frame, which would say that loading has failed.
  useLayoutEffect(() => {
    let isGone = false;
    const open = async () => {
      const { entity, focusedCommentUrn } = store;
      await store.open();
      if (!focusedCommentUrn || isGone) return;
      const ancestor = store.comments.find(({ expanded }) => expanded);
      if (ancestor) {
        navigation.push('ReplyComment', { comment: ancestor, entity, focusedCommentUrn });
        return;
      }
      await delay(SETTLING);
      const index = getShown(store).findIndex(({ focused }) => focused);
      if (index >= 0) list.current?.scrollToIndex({ index, animated: true, viewPosition: 0 });
    };
    void open();
    return () => {
      isGone = true;
    };
  }, [store, navigation]);

  // Who has written something wants to see it there.
  useEffect(
    () =>
      reaction(
        () => store.saving && !store.edit,
        (isPosting) => {
          if (isPosting) return;
          // The comment comes into the list right after, and closes the input.
          queueMicrotask(() => {
            if (store.showInput) return;
            // At once: Android gives up a longer way as soon as the comment comes into the list.
            list.current?.scrollToOffset({ offset: 0, animated: false });
            // The server can be reached again.
            if (!store.loaded) void store.loadComments();
          });
        },
      ),
    [store],
  );

  /** The end at which a page has failed: only a tap asks for it again, or the list would never rest. */
  const failedAt = useRef('');
  const loadEarlier = async () => {
    const { loadPrevious, loadingPrevious } = store;
    if (!loadPrevious || loadingPrevious || loadPrevious === failedAt.current) return;
    await store.loadComments();
    if (store.loadPrevious === loadPrevious) failedAt.current = loadPrevious;
  };

  const heldPosition = useHeldPosition(HELD_POSITION);
  const offset = useRef(0);
  // The types of the list leave this out.
  const [scrollProps] = useState(() => ({
    onScroll: ({ nativeEvent }: Pick<NativeSyntheticEvent<NativeScrollEvent>, 'nativeEvent'>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
  }));
  // Whoever reads on finds the next comment above the last, not the latest of the page.
  const leaveTop = () => {
    if (offset.current > TOP_ZONE) return;
    list.current?.scrollToOffset({ offset: TOP_ZONE + 1, animated: false });
  };

  const { permissions } = serviceLocator;
  const cannotReply = permissions.shouldHideComment();
  const renderComment = useCallback(
    ({ item }: { item: CommentModel }) => (
      <ErrorBoundary recyclingKey={item}>
        <Comment comment={item} hideReply={cannotReply} store={store} />
      </ErrorBoundary>
    ),
    [store, cannotReply],
  );

  return (
    <View style={styles.fill}>
      <CommentListHeader navigation={navigation} store={store} />
      <BottomSheetFlatList
        ref={list}
        {...scrollProps}
        {...heldPosition}
        ListFooterComponent={
          <>
            <LoadFailure store={store} />
            <LoadMore store={store} />
          </>
        }
        ListHeaderComponent={
          <>
            {store.parent && <Comment comment={store.parent} hideReply isHeader store={store} />}
            {!!store.entity.allow_comments && !cannotReply && <WriteComment store={store} />}
            <LoadMore next onLoad={leaveTop} store={store} />
          </>
        }
        ListHeaderComponentStyle={styles.header}
        data={getShown(store)}
        focusHook={useFocusEffect}
        initialNumToRender={firstRows}
        keyExtractor={({ guid }) => guid}
        keyboardShouldPersistTaps="handled"
        maxToRenderPerBatch={4}
        onEndReached={() => void loadEarlier()}
        onRefresh={() => void store.refresh()}
        onScrollToIndexFailed={({ index }) => {
          list.current?.scrollToEnd();
          setTimeout(() => list.current?.scrollToIndex({ index, animated: true, viewPosition: 0 }));
        }}
        refreshing={store.refreshing}
        renderItem={renderComment}
        style={styles.fill}
      />
    </View>
  );
});

/** Whoever blocks somebody does not find them again here. */
function getShown({ comments }: CommentsStore): CommentModel[] {
  const blockList = serviceLocator.resolve('blockList');
  return comments.filter(({ owner_guid }) => !blockList.has(owner_guid));
}

/** In the place of a first page that could not be loaded. */
const LoadFailure = observer(function LoadFailure({ store }: Pick<CommentListProps, 'store'>) {
  if (store.loaded || store.loadingPrevious || store.refreshing) return null;
  const message = serviceLocator.i18n.t('cantLoad');
  return <ErrorLoading message={message} tryAgain={() => void store.loadComments()} />;
});
