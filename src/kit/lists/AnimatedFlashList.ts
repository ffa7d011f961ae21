import { FlashList } from '@shopify/flash-list';
import Animated from 'react-native-reanimated';

/** The list whose scrolling moves other things without passing through the logic thread. */
export const AnimatedFlashList = Animated.createAnimatedComponent(
  FlashList,
  // Animating a component makes it forget the type of its rows.
) as unknown as typeof FlashList;
