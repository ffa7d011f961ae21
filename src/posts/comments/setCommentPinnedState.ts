/*
 * Sends the pinned state of a comment to the server and, only once that has succeeded, mirrors it
 * in the store; a failure is logged and leaves the store as it was.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSetCommentPinnedStateMutation } from '@/network/graphql/generated';

import type { CommentsStore } from './CommentsStore';

/** Pins a comment for everybody, or takes it down. */
export async function setCommentPinnedState(
  store: Pick<CommentsStore, 'setPinned'>,
  commentGuid: string,
  pinned: boolean,
): Promise<void> {
  try {
    await useSetCommentPinnedStateMutation.fetcher({ commentGuid, pinned })();
    store.setPinned(commentGuid, pinned);
  } catch (failure) {
    serviceLocator.log.exception('Error setting comment pinned state', failure);
  }
}
