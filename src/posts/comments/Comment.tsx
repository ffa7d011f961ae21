/*
 * Draws one comment with its header, text, media, votes and menu, and decides where its reply
 * button leads. Everything is read from the observable comment and from the store of its listing,
 * so a change such as uncovering or leaving redraws the row. Reading and writing replies go
 * through the same guarded navigation call; only at the deepest level does a reply open the input
 * of the current store instead. An explicit comment by somebody else shows a notice in place of
 * its content until the reader confirms.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MPressable } from '@/kit/buttons/MPressable';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { flattenColor } from '@/kit/layout/flattenColor';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B2 } from '@/kit/typography/texts';
import { MediaView } from '@/media/MediaView';

import { ShareAction } from '../actions/ShareAction';
import { ThumbAction } from '../actions/ThumbAction';
import type { TranslateViewHandle } from '../text/TranslateView';
import { CommentBottomMenu } from './CommentBottomMenu';
import { CommentHeader } from './CommentHeader';
import type { CommentModel } from './CommentModel';
import type { CommentNavigation } from './commentRoutes';
import type { CommentsStore } from './CommentsStore';
import { CommentText } from './CommentText';
import { ReplyAction } from './ReplyAction';

/**
 * Also the basis for the marked row: a border of 4 and a padding of 16 - 4 = 12 keep the text of a
 * focused comment in line with the others.
 */
const MARGIN = 16;
/** Beside the comment that the reader has come for. */
const MARK = 4;

/**
 * A leaving comment is faded and takes no touches, so nothing can be started on it any more.
 */
const styles = themedStyleSheet({
  row: [
    'borderBottomHair',
    'bcolorPrimaryBorder',
    'paddingVertical3x',
    'gap2x',
    { paddingHorizontal: MARGIN },
  ],
  parent: ['borderTopHair'],
  leaving: [{ opacity: 0.4, pointerEvents: 'none' }],
  notice: ['alignCenter', 'paddingVertical2x'],
  image: [{ borderRadius: 10 }],
});
/**
 * The 180 of the button row make 60 for each of three. Its margin of -20 cancels the padding of 20
 * inside the first button, which puts that icon at the row's own edge.
 */
const layout = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // Each button fills its third, with room around the icon: the first icon stands under the text.
  buttons: { flexDirection: 'row', width: 180, marginLeft: -20 },
  // A count that comes or grows does not move the icon.
  vote: { justifyContent: 'flex-start', paddingLeft: 20 },
  gap: { flex: 1 },
});

export interface CommentProps {
  comment: CommentModel;
  /** Of the listing that it stands in. */
  store: CommentsStore;
  /** Neither leads to the replies nor lets the reader write one. */
  hideReply?: boolean;
  /** Stands above its replies. */
  isHeader?: boolean;
}

/** A comment in a thread. */
export const Comment = observer(function Comment({
  comment,
  store,
  hideReply,
  isHeader,
}: CommentProps) {
  // Links two siblings: CommentText receives the ref, and the menu calls show() through it. While
  // the comment is covered, no CommentText is mounted and the ref is empty, so the call has to be
  // optional.
  const translation = useRef<TranslateViewHandle>(null);
  const navigation = useNavigation<CommentNavigation>();
  const { i18n, permissions, styles: theme } = serviceLocator;
  const { entity } = store;
  // The account may be gone.
  const owner = comment.getOwner();

  // Both the reply button and the link to the replies use this one guard, so quick taps push a
  // single screen. The open flag tells them apart: true for writing, false for reading.
  const showReplies = useSingleTap((open: boolean) =>
    navigation.push('ReplyComment', { comment, entity, open }),
  );
  // The permission comes first, so a refusal opens neither screen nor input. A parent_guid_l2 of
  // "0", or none at all (NaN is not above 0), leads to the reply screen, and so does "7" with
  // can_reply set. Only "7" without can_reply stays in this listing. If the owner is gone, the
  // input opens without a mention.
  const reply = () => {
    if (!permissions.canComment(true)) return;
    const isDeepest = Number(comment.parent_guid_l2) > 0 && !comment.can_reply;
    // The answer joins the same replies, and says whom it is for.
    if (isDeepest) store.setShowInput(true, undefined, owner && `@${owner.username} `);
    else void showReplies(true);
  };

  // Without an owner this is undefined and the row keeps the plain background. The colour is
  // worked out here, not in the styles, because CommentText needs the same value as the row.
  const isMuted = owner?.zuro;
  const base = theme.getColor('SecondaryBackground');
  const backgroundColor = isMuted ? flattenColor(theme.getColor('MutedBackground'), base) : base;
  // Servers also tell it as 0 or 1, and a 0 that is drawn beside no text ends a phone's screen.
  const isCovered = Boolean(comment.mature) && !comment.mature_visibility;
  // Built once and placed in either branch below, so a covered comment keeps its menu. A header
  // gets none.
  const menu = !isHeader && (
    <CommentBottomMenu
      comment={comment}
      onTranslate={() => translation.current?.show()}
      store={store}
    />
  );
  // A covered comment has two forms. Others see the notice and the menu, with no text, media,
  // votes or replies; its author sees all of the content plus a line saying that it is marked.
  // Setting mature_visibility ends the covering, and with it both the notice and that line.
  return (
    <View
      style={[
        styles.row,
        isHeader && styles.parent,
        comment.is_leaving && styles.leaving,
        { backgroundColor },
        comment.focused &&
          !isMuted && {
            borderLeftWidth: MARK,
            borderLeftColor: theme.getColor('Link', 0),
            paddingLeft: MARGIN - MARK,
          },
      ]}
      testID="comment"
    >
      {owner && <CommentHeader entity={comment} />}
      {isCovered && !comment.isOwner() ? (
        <>
          <MPressable onPress={() => comment.toggleMatureVisibility()} style={styles.notice}>
            <B2>{i18n.t('activity.explicitComment')}</B2>
            <B2 color="link">{i18n.t('confirm18')}</B2>
          </MPressable>
          <View style={layout.actions}>
            <View style={layout.gap} />
            {menu}
          </View>
        </>
      ) : (
        <>
          <CommentText background={backgroundColor} comment={comment} translation={translation} />
          {(comment.hasMedia() || comment.attachment_guid || comment.perma_url) && (
            <MediaView entity={comment} imageStyle={styles.image} smallEmbed />
          )}
          {isCovered && <B2 color="tertiary">{i18n.t('activity.explicitComment')}</B2>}
          <View style={layout.actions}>
            <View style={layout.buttons}>
              <ThumbAction entity={comment} size="tiny" style={layout.vote} />
              <ThumbAction direction="down" entity={comment} size="tiny" style={layout.vote} />
              <ShareAction entity={comment} />
            </View>
            {!hideReply && !!entity.allow_comments && <ReplyAction onPressReply={reply} />}
            <View style={layout.gap} />
            {menu}
          </View>
          {!hideReply && comment.replies_count > 0 && (
            <B2 color="link" onPress={() => void showReplies(false)}>
              {i18n.t('viewRepliesComments', { count: comment.replies_count })}
            </B2>
          )}
        </>
      )}
    </View>
  );
});
