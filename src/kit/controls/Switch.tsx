import { useEffect, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';

const THUMB = 25;
const GAP = 2;
const TRAVEL = 20;
const SPRING = { mass: 1, damping: 22, stiffness: 300 };

const styles = StyleSheet.create({
  track: { width: THUMB + TRAVEL + 2 * GAP, padding: GAP, borderRadius: THUMB },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});

export interface SwitchProps {
  value: boolean;
  /** Takes the new value, and may answer with a promise. Without it the switch cannot be pressed. */
  onChange?: (value: boolean) => unknown;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

/** Switches at once, and back if the value is the old one when the change is over. */
export function Switch({ value, onChange, style, ...pressableProps }: SwitchProps) {
  const theme = serviceLocator.styles;
  const colors = [theme.getColor('TertiaryBackground'), theme.getColor('Link')];
  const position = useSharedValue(value ? 1 : 0);
  const [lastChange, setLastChange] = useState({});
  useEffect(() => position.set(withSpring(value ? 1 : 0, SPRING)), [value, lastChange, position]);

  const trackStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(position.get(), [0, 1], colors),
  }));
  const thumbStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: position.get() * TRAVEL }],
  }));

  const flip = async () => {
    position.set(withSpring(value ? 0 : 1, SPRING));
    try {
      await onChange?.(!value);
    } finally {
      setLastChange({});
    }
  };
  const shape = (
    <Animated.View style={[styles.track, trackStyle]}>
      <Animated.View
        style={[styles.thumb, { backgroundColor: theme.getColor('SecondaryText') }, thumbStyle]}
      />
    </Animated.View>
  );
  // In a row that is the switch it only shows the value, and would take the focus as a disabled button.
  if (!onChange && !pressableProps.accessibilityLabel) return <View style={style}>{shape}</View>;
  return (
    <Pressable
      accessibilityRole="switch"
      aria-checked={value}
      disabled={!onChange}
      hitSlop={8}
      onPress={flip}
      style={style}
      {...pressableProps}
    >
      {shape}
    </Pressable>
  );
}
