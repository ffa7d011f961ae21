import { useRef } from 'react';

import { useSingleTap } from '@/kit/buttons/useSingleTap';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import type { CommentsStore } from '../comments/CommentsStore';
import { useAnalyticsContext } from '../contexts/AnalyticsContext';
import { useGroupContext } from '../contexts/GroupContext';

/** Opens the comments of a post. Nothing of them is loaded for a post that nobody asks about. */
export function useComments(entity: ActivityModel) {
  const contexts = useAnalyticsContext();
  const group = useGroupContext()?.group;
  const held = useRef<CommentsStore>(undefined);
  return useSingleTap(async () => {
    const [{ CommentsStore }, { pushCommentBottomSheet }] = await Promise.all([
      import('../comments/CommentsStore'),
      import('../comments/pushCommentBottomSheet'),
    ]);
    // Lists give the row to another post when this one is out of sight, and to a new model after a refresh.
    if (held.current?.entity !== entity) {
      held.current = new CommentsStore(entity, contexts);
    }
    pushCommentBottomSheet(held.current, { group });
  }, entity);
}
