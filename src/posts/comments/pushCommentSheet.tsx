import { createRef } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';

import { CommentSheet, type CommentSheetControls } from './CommentSheet';
import type { CommentsStore } from './CommentsStore';

/**
 * Opens the comments of the store's post or blog. Make the store before: it finds out from the screen in
 * view whether the reader has come for a certain comment.
 *
 * @param title takes the place of "Comments"
 */
export function pushCommentSheet(store: CommentsStore, title?: string): void {
  const sheet = createRef<CommentSheetControls>();
  pushBottomSheet({
    accessibilityLabel: title ?? serviceLocator.i18n.t('comments.comments'),
    snapPoints: ['85%'],
    onBack: () => sheet.current?.goBack() ?? false,
    onClose: () => {
      store.setShowInput(false);
      store.release();
    },
    component: () => <CommentSheet ref={sheet} store={store} title={title} />,
  });
}
