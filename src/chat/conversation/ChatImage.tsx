/*
 * Shows a message's picture in a rounded frame that opens the gallery when pressed. The frame is
 * computed by getFrame from the picture's stated size and the width a message may take, so the
 * list need not jump when the file arrives. Until then a decoded blurhash fills the same frame, if
 * the message has one.
 */
import { useNavigation } from '@react-navigation/native';
import { clamp } from 'es-toolkit/math/clamp';
import { Pressable, StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import SmartImage from '@/kit/media/SmartImage';
import { decodeSmall } from '@/media/images/decodeSmall';

import type { ChatMessage } from '../data/chatMessages';
import { useMessageWidth } from './bubbles';

export type ChatPicture = NonNullable<ChatMessage['node']['image']>;

/** Of the frame, in points. */
const SMALLEST_SIDE = 180;
/**
 * The limit for the height alone; the width is limited by the room a message has.
 */
const TALLEST = 500;

const styles = StyleSheet.create({ picture: { borderRadius: 20, overflow: 'hidden' } });

export interface ChatImageProps {
  image: ChatPicture;
  onLongPress?: () => void;
}

/** The picture of a message. Its frame has its size before the picture is there. */
export function ChatImage({ image, onLongPress }: ChatImageProps) {
  const navigation = useNavigation<AppNavigation>();
  const { url, blurhash } = image;
  return (
    <Pressable
      accessibilityLabel="Picture"
      accessibilityRole="button"
      onLongPress={onLongPress}
      onPress={() => navigation.navigate('ChatImageGallery', { images: [image] })}
    >
      <SmartImage
        contentFit="cover"
        placeholder={blurhash ? decodeSmall(blurhash) : undefined}
        placeholderContentFit="cover"
        source={serviceLocator.api.mediaSource(url)}
        style={[styles.picture, getFrame(image, useMessageWidth())]}
      />
    </Pressable>
  );
}

/** As large as the picture, as far as there is room. */
function getFrame(image: Pick<ChatPicture, 'width' | 'height'>, widest: number) {
  // A missing or zero side would make the ratio useless, so such a picture is treated as a square.
  // With no size at all and 300 points of room, the frame becomes 300 by 300.
  const ratio = image.width && image.height ? image.width / image.height : 1;
  const width = clamp(image.width || widest, SMALLEST_SIDE, widest);
  // The height follows from the limited width and is then limited itself. A picture of 400 by 1600
  // with 300 points of room has the ratio 0.25, so 300 wide asks for 1200 high and gets 500.
  const height = clamp(width / ratio, SMALLEST_SIDE, TALLEST);
  // The width is worked out again, as the height may have been cut: 500 times 0.25 is 125, raised
  // to 180. At the limits the frame can differ from the picture's proportions, and the "cover" fit
  // then crops the picture.
  return { width: clamp(height * ratio, SMALLEST_SIDE, widest), height };
}
