/*
 * Shows one panel and, once a second is supplied, fades the first out before fading the second in.
 * The effect drives a shared value, the animated style reads it, and a timer swaps the content
 * when the first has gone.
 */
import { type ReactNode, useEffect, useState } from 'react';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

/** In milliseconds. */
const DURATION = 400;

/**
 * The stages must stay in rising order, as interpolate uses them as its input range. Halfway out,
 * at 1.5, the opacity is 0.5 and the scale 1.05.
 */
const HIDDEN = 0;
const SHOWN = 1;
const GONE = 2;

interface PanelSwitchProps {
  first: ReactNode;
  /** Enters as soon as it is there and the first one has left. */
  second?: ReactNode;
}

export function PanelSwitch({ first, second }: PanelSwitchProps) {
  const [isFirst, setFirst] = useState(true);
  // Turns false again once the timer has swapped the panels, which reruns the effect and brings
  // the second in from HIDDEN.
  const isLeaving = isFirst && Boolean(second);
  const stage = useSharedValue(HIDDEN);
  useEffect(() => {
    if (!isLeaving) {
      stage.set(HIDDEN);
      stage.set(withTiming(SHOWN, { duration: DURATION }));
      return;
    }
    stage.set(withTiming(GONE, { duration: DURATION }));
    // If the second panel is withdrawn before this fires, the cleanup cancels the swap and the
    // first one enters again.
    const timer = setTimeout(() => setFirst(false), DURATION);
    return () => clearTimeout(timer);
  }, [isLeaving, stage]);
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(stage.get(), [HIDDEN, SHOWN, GONE], [0, 1, 0]),
    transform: [{ scale: interpolate(stage.get(), [HIDDEN, SHOWN, GONE], [0.9, 1, 1.1]) }],
  }));
  return <Animated.View style={style}>{isFirst ? first : second}</Animated.View>;
}
