/*
 * Draws the "more" button of a comment and, when it is pressed, opens an action sheet with the
 * actions for that comment and the place it stands in.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import { pushActionSheet } from '@/kit/sheets/pushActionSheet';

import { useGroupContext } from '../contexts/GroupContext';
import { getCommentActions, type CommentPlace } from './getCommentActions';
import type { CommentModel } from './CommentModel';

export interface CommentBottomMenuProps extends Omit<CommentPlace, 'group'> {
  comment: CommentModel;
}

/** The button that opens the menu of a comment. */
export function CommentBottomMenu({ comment, ...place }: CommentBottomMenuProps) {
  // Callers cannot pass the group, it comes from the context; where there is none, the actions get
  // undefined. They are put together on each press, from the comment as it is then.
  const group = useGroupContext()?.group;
  return (
    <IconButtonNext
      accessibilityLabel={serviceLocator.i18n.t('capture.postOptions')}
      color="TertiaryText"
      name="more"
      onPress={() => pushActionSheet(getCommentActions(comment, { ...place, group }))}
      size={18}
    />
  );
}
