/*
 * Draws one row of a conversation: other people at the left with picture and name, the member at
 * the right, and as its body an image, a rich embed or plain text. The two flags about the
 * neighbours decide on name, time and the space below. What the message itself carries decides the
 * rest: it is faded until it is settled, and a tap on a text that has failed sends it again
 * instead of switching the time.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';

import { IS_IOS } from '@/foundation/config/constants';
import { UNIT } from '@/foundation/styles/tokens';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Avatar } from '@/kit/avatar/Avatar';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B3 } from '@/kit/typography/texts';

import { ChatDate } from '../ChatDate';
import { resendMessage } from '../data/outbox';
import type { ShownMessage } from '../data/useChatRoomMessagesQuery';
import { bubbles, INSET, useMessageWidth } from './bubbles';
import { ChatImage } from './ChatImage';
import { isOwnMessage } from './isOwnMessage';
import { MarkdownText } from './MarkdownText';
import { RichEmbed } from './RichEmbed';
import { Touchable } from './Touchable';

/** In points, while the member wants no larger text. */
const TIME_HEIGHT = 18;

const styles = themedStyleSheet({
  row: [{ flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: INSET }],
  ownRow: [{ justifyContent: 'flex-end' }],
  withinRun: [{ paddingBottom: UNIT.XXS }],
  endOfRun: [{ paddingBottom: UNIT.L }],
  avatar: [{ marginRight: UNIT.S }],
  column: [{ alignItems: 'flex-start' }],
  ownColumn: [{ alignItems: 'flex-end' }],
  // A word that is too long for a line would otherwise make it wider.
  content: [{ maxWidth: '100%' }],
  unsettled: [{ opacity: 0.5 }],
  bubble: [{ paddingHorizontal: UNIT.M, paddingVertical: UNIT.S }],
  name: [{ paddingHorizontal: UNIT.M, paddingBottom: UNIT.XXS }],
  // As high as larger text needs: what does not fit into a box is cut off.
  time: [{ minHeight: TIME_HEIGHT, paddingTop: UNIT.XXS, paddingHorizontal: UNIT.XS }],
});

/**
 * The flags are plain booleans and not the neighbours themselves, so a row is drawn anew only if a
 * neighbour changes what it shows.
 */
export interface MessageProps {
  message: ShownMessage;
  /** The next older message. */
  isPreviousFromSameSender: boolean;
  /** The next newer message. */
  isNextFromSameSender: boolean;
  /**
   * Gets the message back, so that one function can serve the whole list. It should stay the same
   * function between renders, or `memo` saves nothing.
   */
  onLongPress?: (message: ShownMessage) => void;
}

/** One message, with whoever wrote it and when, as far as its neighbours do not tell. */
export const Message = memo(function Message({
  message,
  isPreviousFromSameSender,
  isNextFromSameSender,
  onLongPress,
}: MessageProps) {
  const navigation = useNavigation<AppNavigation>();
  const maxWidth = useMessageWidth();
  const { fontScale } = useWindowDimensions();
  // Says that a tap has reversed the usual state, not that the time is visible.
  const [isTimeSwitched, switchTime] = useState(false);
  const { cursor, hasFailed, isLeaving, node } = message;
  // A message without a cursor is still being sent or has failed. One that is leaving counts as
  // unsettled, too: it is faded and has no menu.
  const isSettled = Boolean(cursor) && !isLeaving;
  const isOwn = isOwnMessage(message);
  // Untouched, the last of a run compares false with false and shows its time, while one within a
  // run compares false with true and does not. A tap reverses either. A failed message has its
  // notice in place of the time, whatever comes out here.
  const isTimeShown = isTimeSwitched === isNextFromSameSender;
  const sender = node.sender.node;
  // What is on its way has nothing that could be deleted yet.
  const openMenu = onLongPress && (isSettled || hasFailed) ? () => onLongPress(message) : undefined;

  // The row is aligned at its bottom, so the picture has to be lifted by the height of the time to
  // stay beside the bubble: at a font scale of 1.5 that is 18 * 1.5 = 27 points.
  return (
    <View
      style={[
        styles.row,
        isOwn && styles.ownRow,
        isNextFromSameSender ? styles.withinRun : styles.endOfRun,
      ]}
      testID="message"
    >
      {!isOwn && (
        <View style={[styles.avatar, isTimeShown && { marginBottom: TIME_HEIGHT * fontScale }]}>
          <Touchable
            accessibilityLabel={sender.name}
            onPress={() => navigation.push('Channel', { guid: sender.guid })}
          >
            <Avatar size="tiny" source={{ uri: sender.iconUrl }} />
          </Touchable>
        </View>
      )}
      <View style={[styles.column, isOwn && styles.ownColumn, { maxWidth }]}>
        {!isOwn && !isPreviousFromSameSender && (
          <B3 color="secondary" numberOfLines={1} style={styles.name}>
            {sender.name}
          </B3>
        )}
        <View style={[styles.content, !isSettled && styles.unsettled]}>
          {node.image ? (
            <ChatImage image={node.image} onLongPress={openMenu} />
          ) : node.richEmbed ? (
            <RichEmbed message={message} onLongPress={openMenu} />
          ) : (
            <Pressable
              // VoiceOver finds no link in what is one thing to it.
              accessible={!IS_IOS}
              onLongPress={openMenu}
              onPress={() => (hasFailed ? resendMessage(node.id) : switchTime(!isTimeSwitched))}
              style={[isOwn ? bubbles.own : bubbles.others, styles.bubble]}
            >
              <MarkdownText dark={isOwn} onLinkLongPress={openMenu}>
                {node.plainText}
              </MarkdownText>
            </Pressable>
          )}
        </View>
        {hasFailed ? (
          <B3 color="danger" style={styles.time}>
            Not sent. Tap to try again.
          </B3>
        ) : (
          isTimeShown && (
            <B3 color="secondary" numberOfLines={1} style={styles.time}>
              <ChatDate time={node.timeCreatedUnix} />
            </B3>
          )
        )}
      </View>
    </View>
  );
});
