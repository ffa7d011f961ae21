import { useContext } from 'react';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { type AnimatedProps, useAnimatedStyle } from 'react-native-reanimated';
import type { ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IS_IOS } from '@/foundation/config/constants';

import { BarBelowContext } from './BarBelowContext';

export interface KeyboardSpacingViewProps extends AnimatedProps<ViewProps> {
  /** Moves the content up instead of adding space below it. */
  translate?: boolean;
  /** On by default where the system does not do it itself. */
  enabled?: boolean;
  /** For content that keeps clear of the bottom of the screen already. */
  safe?: boolean;
}

/** Keeps its content above the keyboard. */
export function KeyboardSpacingView({
  translate = false,
  enabled = !IS_IOS,
  safe = false,
  style,
  ...viewProps
}: KeyboardSpacingViewProps) {
  const { height } = useReanimatedKeyboardAnimation();
  const { bottom } = useSafeAreaInsets();
  const barBelow = useContext(BarBelowContext);
  const keyboardStyle = useAnimatedStyle(() => {
    if (!enabled) return {};
    // The height counts from the bottom up, and so below zero.
    if (translate) return { transform: [{ translateY: height.get() }] };
    const coveredBelow = barBelow ? barBelow.get() : safe ? bottom : 0;
    return { paddingBottom: Math.max(0, -height.get() - coveredBelow) };
  });
  return <Animated.View {...viewProps} style={[keyboardStyle, style]} />;
}
