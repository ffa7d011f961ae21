import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { SmallCircleButton } from '@/kit/buttons/SmallCircleButton';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

const styles = themedStyleSheet({
  layer: [
    {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      zIndex: 1,
      alignItems: 'center',
      // Clear of the bar at the top.
      justifyContent: 'flex-end',
      paddingBottom: 4,
      pointerEvents: 'box-none',
    },
  ],
});

interface BannerDownloadProps {
  /** With the height of what is free of the banner. */
  style: StyleProp<AnimatedStyle<ViewStyle>>;
  onPress: () => void;
}

/**
 * Shows a banner for which the data saver waits. It does not belong into the banner: a finger there
 * scrolls what lies above.
 */
export const BannerDownload = ({ style, onPress }: BannerDownloadProps) => (
  <Animated.View style={[styles.layer, style]}>
    <SmallCircleButton
      accessibilityLabel="Download"
      color={serviceLocator.styles.getColor('SecondaryBackground')}
      name="file-download"
      onPress={onPress}
      testID="BannerDownload"
      type="material"
    />
  </Animated.View>
);
