/*
 * Draws a message and its link as one card: the text, then the picture, title and domain as far as
 * the embed has them. A press on the card is counted and opens the embed's address, while links
 * within the text are left to `MarkdownText`. Both get the same long press, so holding either
 * leads to the same place.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UNIT } from '@/foundation/styles/tokens';
import SmartImage from '@/kit/media/SmartImage';
import { B2, B3 } from '@/kit/typography/texts';
import { domain } from '@/media/domain';

import type { ChatMessage } from '../data/chatMessages';
import { bubbles } from './bubbles';
import { isOwnMessage } from './isOwnMessage';
import { MarkdownText } from './MarkdownText';

/**
 * Without the hidden overflow the picture would stick out over the round corners of the bubble.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  pressed: { opacity: 0.7 },
  text: { paddingHorizontal: UNIT.M, paddingVertical: UNIT.S },
  picture: { width: '100%', aspectRatio: 1.91 },
});

export interface RichEmbedProps {
  message: ChatMessage;
  onLongPress?: () => void;
}

/** A message with a link, and what the link leads to. */
export function RichEmbed({ message, onLongPress }: RichEmbedProps) {
  const { plainText, richEmbed } = message.node;
  const isOwn = isOwnMessage(message);
  // With `||` an empty address also gives way to the canonical one. If neither is there, the card
  // has no domain line.
  const url = richEmbed?.url || richEmbed?.canonicalUrl;
  // The click is counted even if there is no address to open.
  const open = () => {
    serviceLocator.resolve('analytics').trackClick('data-velms-chat-room-message-rich-embed');
    if (url) serviceLocator.resolve('openURL').open(url);
  };
  return (
    <Pressable
      accessibilityRole="link"
      onLongPress={onLongPress}
      onPress={open}
      style={({ pressed }) => [
        isOwn ? bubbles.own : bubbles.others,
        styles.card,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.text}>
        <MarkdownText dark={isOwn} onLinkLongPress={onLongPress}>
          {plainText}
        </MarkdownText>
      </View>
      {richEmbed?.thumbnailSrc && (
        <SmartImage
          contentFit="cover"
          source={{ uri: richEmbed.thumbnailSrc }}
          style={styles.picture}
        />
      )}
      <View style={styles.text}>
        {richEmbed?.title && (
          <B2 color={isOwn ? 'primaryDark' : 'primary'} font="medium" numberOfLines={2}>
            {richEmbed.title}
          </B2>
        )}
        {url && (
          <B3 color={isOwn ? 'primaryDark' : 'secondary'} numberOfLines={1}>
            {domain(url)}
          </B3>
        )}
      </View>
    </Pressable>
  );
}
