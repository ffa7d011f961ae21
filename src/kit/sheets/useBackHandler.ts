import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { onBackPress } from '@/platform/backButton';

export type SheetAnimationListener = (
  fromIndex: number,
  toIndex: number,
  fromPosition: number,
  toPosition: number,
) => void;

interface SheetListeners {
  onAnimate?: SheetAnimationListener;
  /** True when the sheet starts to open, false when it starts to close. */
  onVisibilityChange?: (isVisible: boolean) => void;
  /** Asked before the back button closes the sheet; true if there was something else to go back from. */
  onBack?: () => boolean;
  animatedIndex?: SharedValue<number>;
}

/**
 * Closes an open sheet with the back button, unless another screen lies over it. The sheet takes the
 * listener and the animated index.
 */
export function useBackHandler(close: () => void, props: SheetListeners) {
  const ownIndex = useSharedValue(-1);
  const animatedIndex = props.animatedIndex ?? ownIndex;
  const [isOpen, setOpen] = useState(false);
  const latest = useRef({ close, ...props });
  latest.current = { close, ...props };

  // Not the animation events: a sheet that is caught while it falls sends none.
  useAnimatedReaction(
    () => animatedIndex.get() > -1,
    (isUp, wasUp) => {
      if (isUp !== (wasUp ?? false)) scheduleOnRN(setOpen, isUp);
    },
  );

  // As screens do it: when one comes back into view, its open sheet is still asked before the screen.
  useFocusEffect(
    useCallback(() => {
      if (!isOpen) return;
      return onBackPress(() => {
        if (!latest.current.onBack?.()) latest.current.close();
        return true;
      });
    }, [isOpen]),
  );

  const isRising = useRef(false);
  const onAnimateHandler = useCallback<SheetAnimationListener>(
    (fromIndex, toIndex, ...positions) => {
      const willRise = toIndex >= 0;
      if (willRise !== isRising.current) latest.current.onVisibilityChange?.(willRise);
      isRising.current = willRise;
      latest.current.onAnimate?.(fromIndex, toIndex, ...positions);
    },
    [],
  );

  return { isOpen, animatedIndex, onAnimateHandler };
}
