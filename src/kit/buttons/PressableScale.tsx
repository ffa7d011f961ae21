import { type Ref, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  makeMutable,
  type SharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

const HELD_SCALE = 0.84;
const SHRINK = { duration: 125 };
const SPRING_BACK = { mass: 1.3, damping: 20, stiffness: 800 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});

export interface PressableScaleProps extends PressableProps {
  /** The style of the content that shrinks: a row by default. */
  innerStyle?: StyleProp<ViewStyle>;
  /**
   * Leaves out the view that shrinks until the first touch, which mounts the content anew in it. For signs that
   * look the same without `innerStyle`: a picture would flicker.
   */
  lazy?: boolean;
  children?: React.ReactNode;
  ref?: Ref<View>;
}

/** Shrinks its content while it is held. */
export function PressableScale({
  children,
  innerStyle = styles.row,
  lazy = false,
  onPressIn,
  onPressOut,
  ...pressableProps
}: PressableScaleProps) {
  // Made at the first touch: lists have hundreds of these, and hardly one of them is ever touched.
  const scale = useRef<SharedValue<number>>(undefined);
  const [scaled, setScaled] = useState<{ transform: [{ scale: SharedValue<number> }] }>();

  const scaleTo = (value: number) => {
    if (!scale.current) {
      scale.current = makeMutable(1);
      setScaled({ transform: [{ scale: scale.current }] });
    }
    scale.current.value = value;
  };
  const shrink = (event: GestureResponderEvent) => {
    scaleTo(withTiming(HELD_SCALE, SHRINK));
    onPressIn?.(event);
  };
  const springBack = (event: GestureResponderEvent) => {
    scaleTo(withSpring(1, SPRING_BACK));
    onPressOut?.(event);
  };

  return (
    <Pressable
      accessibilityRole="button"
      // A touch that had begun in the content would be lost with it.
      pointerEvents={lazy ? 'box-only' : undefined}
      {...pressableProps}
      onPressIn={shrink}
      onPressOut={springBack}
    >
      {lazy && !scaled ? (
        children
      ) : (
        <Animated.View style={[innerStyle, scaled]}>{children}</Animated.View>
      )}
    </Pressable>
  );
}
