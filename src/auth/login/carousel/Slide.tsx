/*
 * Places one slide on a circle of `count` slides by its distance from the shared position, and
 * draws its title with an optional framed picture. The place is worked out in an animated style,
 * so a drag or a timed step moves the slide without rendering it again. The slides lie on top of
 * each other, and their shift and opacity alone decide which one is seen.
 */
import type { ImageSource } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { IS_IPAD } from '@/foundation/config/constants';
import { useIsPortrait } from '@/kit/layout/useIsPortrait';
import { H1, H3 } from '@/kit/typography/texts';
import { Image } from '@/platform/Image';
import { builtInSlides } from './builtInSlides';

const Title = IS_IPAD ? H1 : H3;

const styles = StyleSheet.create({
  slide: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingBottom: 30 },
  frame: {
    flex: 1,
    aspectRatio: 0.45,
    borderColor: '#565658',
    borderWidth: 2,
    overflow: 'hidden',
  },
  picture: StyleSheet.absoluteFill,
});

export interface SlideData {
  title: string;
  /** Nothing for a slide of words alone. */
  image?: ImageSource | number;
}

interface SlideProps extends SlideData {
  index: number;
  count: number;
  width: number;
  position: SharedValue<number>;
  isActive: boolean;
}

export function Slide({ title, image, index, count, width, position, isActive }: SlideProps) {
  const isPortrait = useIsPortrait();
  // Lies under the picture from the server. The index wraps, so a sixth slide (index 5) borrows
  // built-in picture 5 % 4 = 1.
  const ownPicture = builtInSlides[index % builtInSlides.length]?.image;
  const place = useAnimatedStyle(() => {
    // The nearer way round the circle.
    const distance = (((index - position.get()) % count) + count) % count;
    // With four slides and position 3, slide 0 has distance 1 and waits one width to the right,
    // while slide 2 has distance 3, which becomes -1, one width to the left. At position 3.5 slide
    // 0 is half a width away with opacity 0.5.
    const offset = distance > count / 2 ? distance - count : distance;
    return {
      opacity: 1 - Math.min(1, Math.abs(offset)),
      transform: [{ translateX: offset * width }],
    };
  });
  return (
    <Animated.View aria-hidden={!isActive} style={[styles.slide, place]}>
      <Title accessibilityRole="header" align="center" bottom="XL2" horizontal="XXL">
        {title}
      </Title>
      {image ? (
        <View style={[styles.frame, { borderRadius: IS_IPAD && isPortrait ? 35 : 17 }]}>
          {/* Until the server's picture is there, and for good where it cannot be had. */}
          <Image source={ownPicture} style={styles.picture} />
          {image !== ownPicture && <Image source={image} style={styles.picture} transition={200} />}
        </View>
      ) : null}
    </Animated.View>
  );
}
