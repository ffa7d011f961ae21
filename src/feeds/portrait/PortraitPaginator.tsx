/*
 * Draws a row of bars near the top of the screen and runs the clock of the pictures. On a focused
 * page the bar of the current moment mounts a fill: for a video it follows `store.videoProgress`,
 * for a picture it follows a timer whose end calls `store.next`. Mounting the fill is what starts
 * a picture's time, so a page out of focus cannot move on by itself.
 */
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ActivityModel } from '@/models/entities/ActivityModel';

import { CarouselHeldContext, useCarouselFocus } from './CarouselFocusContext';
import type { PortraitPageStore } from './createPortraitPageStore';
import { useTimer } from './useTimer';

/** How long a picture is shown, in milliseconds. */
const DURATION = 5000;

/**
 * `pointerEvents` is off for the row, so that touches reach the moment beneath it.
 */
const styles = StyleSheet.create({
  bars: { position: 'absolute', left: 10, right: 10, flexDirection: 'row', pointerEvents: 'none' },
  bar: { flex: 1, height: 5, marginHorizontal: 2, borderRadius: 5, overflow: 'hidden' },
  before: { backgroundColor: '#FFFFFF', opacity: 0.4 },
  after: { backgroundColor: '#000000', opacity: 0.4 },
  track: { backgroundColor: 'rgba(0, 0, 0, 0.9)' },
  fill: { height: '100%', borderRadius: 5, backgroundColor: 'rgba(255, 255, 255, 0.9)' },
});

interface PortraitPaginatorProps {
  store: PortraitPageStore;
  activities: readonly ActivityModel[];
}

/** A bar for each of a channel's moments. That of the one in view fills up. */
export const PortraitPaginator = observer(function PortraitPaginator({
  store,
  activities,
}: PortraitPaginatorProps) {
  const { top } = useSafeAreaInsets();
  const isFocused = useCarouselFocus();
  return (
    <View style={[styles.bars, { top: top + 20 }]}>
      {activities.map((post, index) => {
        // With index 1 of three, bar 0 is light, bar 2 dark, and bar 1 gets the fill. Out of
        // focus, bar 1 is dark as well and no timer exists.
        if (index !== store.index || !isFocused) {
          const style = index < store.index ? styles.before : styles.after;
          return <View key={index} style={[styles.bar, style]} />;
        }
        const Fill = post.hasVideo() ? VideoFill : PictureFill;
        return (
          <View key={index} style={[styles.bar, styles.track]}>
            <Fill store={store} />
          </View>
        );
      })}
    </View>
  );
});

const VideoFill = observer(function VideoFill({ store }: { store: PortraitPageStore }) {
  return <View style={[styles.fill, { width: `${(store.videoProgress ?? 0) * 100}%` }]} />;
});

/** Leads on to the next moment when it is full. */
const PictureFill = observer(function PictureFill({ store }: { store: PortraitPageStore }) {
  const isTurned = useContext(CarouselHeldContext);
  // `store.playing` covers a resting finger and a covering screen; the carousel's own hold comes
  // through the context.
  const isRunning = store.playing && !isTurned;
  const part = useTimer({ duration: DURATION, isRunning, onEnd: store.next });
  // Reads the shared value inside the animated style, so the bar grows without a React render for
  // every frame.
  const style = useAnimatedStyle(() => ({ width: `${part.get() * 100}%` }));
  return <Animated.View style={[styles.fill, style]} />;
});
