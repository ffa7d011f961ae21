/*
 * Draws a row with the viewer's avatar and a prompt, and asks the store to show the input when it
 * is pressed. The prompt follows store.parent: a reply inside a thread, a comment at the top
 * level.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Avatar } from '@/kit/avatar/Avatar';
import { MPressable } from '@/kit/buttons/MPressable';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';

import type { CommentsStore } from './CommentsStore';

const styles = themedStyleSheet({
  row: ['rowJustifyStart', 'alignCenter', 'padding2x', 'paddingHorizontal4x'],
  refused: [{ opacity: 0.5 }],
});

/** Looks like a field, and opens the one to write in. */
export const WriteComment = observer(function WriteComment({ store }: { store: CommentsStore }) {
  const { i18n, permissions, session } = serviceLocator;
  // A dimmed row can still be pressed, so permission is asked again at that moment and a refusal
  // leaves the store untouched.
  const open = () => {
    if (permissions.canComment(true)) store.setShowInput(true);
  };
  return (
    <MPressable onPress={open} style={[styles.row, !permissions.canComment() && styles.refused]}>
      <Avatar right="M" size="tiny" source={session.getUser().getAvatarSource('medium')} />
      <B1 color="secondary">
        {i18n.t(store.parent ? 'activity.typeReply' : 'activity.typeComment')}
      </B1>
    </MPressable>
  );
});
