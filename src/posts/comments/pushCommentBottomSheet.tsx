import { createRef } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';
import type { GroupModel } from '@/models/entities/GroupModel';

import { GroupContextProvider } from '../contexts/GroupContext';
import { CommentBottomSheetBase, type CommentBottomSheetControls } from './CommentBottomSheetBase';
import type { CommentsStore } from './CommentsStore';

interface CommentBottomSheetOptions {
  /** Takes the place of "Comments". */
  title?: string;
  /** On whose screen the sheet opens: its moderators may do more. */
  group?: GroupModel;
}

/**
 * Opens the comments of the store's post or blog. Make the store before: it finds out from the screen in
 * view whether the reader has come for a certain comment.
 */
export function pushCommentBottomSheet(
  store: CommentsStore,
  { title, group }: CommentBottomSheetOptions = {},
): void {
  const sheet = createRef<CommentBottomSheetControls>();
  pushBottomSheet({
    accessibilityLabel: title ?? serviceLocator.i18n.t('comments.comments'),
    snapPoints: ['85%'],
    onBack: () => sheet.current?.goBack() ?? false,
    onClose: () => {
      store.setShowInput(false);
      store.release();
    },
    component: () => (
      <GroupContextProvider group={group}>
        <CommentBottomSheetBase ref={sheet} store={store} title={title} />
      </GroupContextProvider>
    ),
  });
  // They come while the sheet is drawn. The list itself has to be there for whoever looks for one of them.
  if (!store.focusedCommentUrn) void store.open();
}
