import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useReducedMotion, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** How long a slide stays, in milliseconds. */
const STAY = 2500;
const MOVE = { duration: 450, easing: Easing.out(Easing.cubic) };
/** A flick counts as a drag of this many seconds more. */
const MOMENTUM = 0.2;

/**
 * The movement of slides that follow each other in a circle, by themselves or with a finger. The position
 * counts on at the end instead of starting again, so that every step goes the same way.
 */
export function useSlides(count: number, width: number) {
  const position = useSharedValue(0);
  const start = useSharedValue(0);
  const [settled, setSettled] = useState(0);
  const [isHeld, setHeld] = useState(false);
  const isFocused = useIsFocused();
  const isCalm = useReducedMotion();

  useEffect(() => {
    if (count < 2 || isHeld || isCalm || !isFocused) return;
    const timer = setTimeout(() => {
      position.set(withTiming(settled + 1, MOVE));
      setSettled(settled + 1);
    }, STAY);
    return () => clearTimeout(timer);
  }, [count, isHeld, isCalm, isFocused, position, settled]);

  const gesture = Gesture.Pan()
    .enabled(count > 1)
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onStart(() => {
      start.set(position.get());
      scheduleOnRN(setHeld, true);
    })
    .onUpdate(({ translationX }) => {
      position.set(start.get() - translationX / width);
    })
    .onEnd(({ translationX, velocityX }) => {
      const moved = -(translationX + velocityX * MOMENTUM) / width;
      const target = Math.round(start.get()) + Math.max(-1, Math.min(1, Math.round(moved)));
      position.set(withTiming(target, MOVE));
      scheduleOnRN(setSettled, target);
      scheduleOnRN(setHeld, false);
    });

  return { position, gesture, activeIndex: ((settled % count) + count) % count };
}
