import type { ImageSource } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { IS_IPAD } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Image } from '@/platform/Image';
import { BannerDownload } from '../BannerDownload';

/** Scrolled so far, the top of the channel lies over all of it, in points. What follows may be clear. */
const COVERED = 155;

const styles = themedStyleSheet({
  box: [
    'bgTertiaryBackground',
    {
      position: 'absolute',
      top: 0,
      // In so many words, or the wide screen of a tablet would make it narrower, not flatter.
      width: '100%',
      aspectRatio: 2.2,
      maxHeight: 280,
      overflow: 'hidden',
    },
  ],
  free: [{ height: COVERED }],
});

export interface AnimatedBannerProps {
  /** How far the list in front of the banner is scrolled; less than 0 while it is pulled down. */
  parentScrollOffset: SharedValue<number>;
  bannerSource: ImageSource;
}

/** The picture behind the top of a channel. It grows while the list is pulled down. */
export function AnimatedBanner({ parentScrollOffset, bannerSource }: AnimatedBannerProps) {
  const { dataSaverEnabled } = serviceLocator.resolve('settings');
  const [isShown, setShown] = useState(!dataSaverEnabled);

  const motion = useAnimatedStyle(() => {
    const offset = parentScrollOffset.value;
    // A tablet shows it at both sides of the posts.
    const fading = IS_IPAD ? interpolate(offset, [90, 100], [1, 0], Extrapolation.CLAMP) : 1;
    return {
      transform: [{ scale: 1 + (0.2 * Math.max(0, -offset)) / 40 }],
      opacity: offset < COVERED ? fading : 0,
    };
  });

  const withList = useAnimatedStyle(() => ({
    transform: [{ translateY: -parentScrollOffset.value }],
  }));

  return (
    <>
      <Animated.View style={[styles.box, motion]}>
        {isShown && (
          <Image contentFit="cover" source={bannerSource} style={StyleSheet.absoluteFill} />
        )}
      </Animated.View>
      {!isShown && (
        <BannerDownload onPress={() => setShown(true)} style={[styles.free, withList]} />
      )}
    </>
  );
}
