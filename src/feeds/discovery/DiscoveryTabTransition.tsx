/*
 * Draws the content of the current tab and, for a moment after a change, that of the tab before
 * it. The change is noticed while rendering, by comparing the tab with the one kept in state, and
 * the direction from the store picks the pair of keyframes. A timer as long as the animation then
 * removes the old content.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';

import { useDiscoveryV2Store } from './useDiscoveryV2Store';

/** In milliseconds. */
const DURATION = 160;

const at = (translateX: `${number}%`, opacity = 1) => ({ opacity, transform: [{ translateX }] });

/** By the direction of the change. */
const ENTERING: Record<number, CSSAnimationKeyframes> = {
  [-1]: { from: at('0%', 0.5), to: at('0%') },
  0: { from: at('-100%', 0.5), to: at('0%') },
  1: { from: at('100%', 0.5), to: at('0%') },
};
const LEAVING: Record<number, CSSAnimationKeyframes> = {
  0: { from: at('0%'), to: at('100%', 0) },
  1: { from: at('0%'), to: at('-100%', 0) },
};

const styles = StyleSheet.create({ area: { flex: 1, overflow: 'hidden' } });

const content = { ...StyleSheet.absoluteFill, animationDuration: DURATION } as const;
/**
 * Holds the last keyframe, out of sight and transparent. Without it the old content could jump
 * back into place between the end of the animation and the timer.
 */
const leavingContent = { ...content, animationFillMode: 'forwards' } as const;

interface DiscoveryTabTransitionProps {
  tab: string;
  /** What the tab shows. */
  children: ReactElement;
}

/** Slides the content of a tab in, while that of the tab before slides out. */
export const DiscoveryTabTransition = observer(function DiscoveryTabTransition({
  tab,
  children,
}: DiscoveryTabTransitionProps) {
  const { direction } = useDiscoveryV2Store();
  const [shown, setShown] = useState({ tab, direction, content: children });
  const [leaving, setLeaving] = useState<{ tab: string; content: ReactElement }>();
  // Set while rendering, so React renders again before anything is drawn. The direction is kept
  // along with the tab: if the store changes it later, the running animation stays the same.
  if (shown.tab !== tab) {
    setShown({ tab, direction, content: children });
    setLeaving(shown);
  }

  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => setLeaving(undefined), DURATION);
    return () => clearTimeout(timer);
  }, [leaving]);

  // The tab is the key of both views, so the view of the old tab stays mounted, with its state,
  // when it becomes the leaving one.
  return (
    <View style={styles.area}>
      {leaving && (
        <Animated.View
          key={leaving.tab}
          pointerEvents="none"
          style={[leavingContent, { animationName: LEAVING[shown.direction] }]}
        >
          {leaving.content}
        </Animated.View>
      )}
      <Animated.View key={tab} style={[content, { animationName: ENTERING[shown.direction] }]}>
        {children}
      </Animated.View>
    </View>
  );
});
