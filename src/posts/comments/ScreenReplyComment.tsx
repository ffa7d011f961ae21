/*
 * Builds a store for the replies to one comment from the route's parameters and shows it in a
 * list, passing on the analytics contexts of the listing it was opened from.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useMemo } from 'react';

import { CommentList } from './CommentList';
import type { CommentRoutes } from './commentRoutes';
import { CommentsStore } from './CommentsStore';

/** The replies to a comment. */
export function ScreenReplyComment({
  route,
  navigation,
}: StackScreenProps<CommentRoutes, 'ReplyComment'>) {
  const { comment, entity, open, focusedCommentUrn = null, parentCommentsStore } = route.params;
  const store = useMemo(() => {
    const replies = new CommentsStore(entity, parentCommentsStore?.getAnalyticContexts());
    replies.setParent(comment);
    replies.focusedCommentUrn = focusedCommentUrn;
    return replies;
  }, [comment, entity, focusedCommentUrn, parentCommentsStore]);

  // On leaving, or when the store is replaced, the input is closed before the store is released.
  useEffect(() => {
    if (open) store.setShowInput(true);
    return () => {
      store.setShowInput(false);
      store.release();
    };
  }, [store, open]);

  return <CommentList navigation={navigation} store={store} />;
}
