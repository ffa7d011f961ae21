import { FlashList } from '@shopify/flash-list';
import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';

type PlainListProps = ComponentProps<typeof FlashList> & { forwardedRef?: unknown };

/**
 * What makes a component animated hands it the ref as a property, too. The scroll view inside would look through that
 * for animated values, and with it through the rows, whenever the list draws itself.
 */
const PlainList = ({ forwardedRef: _, ...listProps }: PlainListProps) => (
  <FlashList {...listProps} />
);

/** The list whose scrolling moves other things without passing through the logic thread. */
export const AnimatedFlashList = Animated.createAnimatedComponent(
  PlainList,
  // Animating a component makes it forget the type of its rows.
) as unknown as typeof FlashList;
