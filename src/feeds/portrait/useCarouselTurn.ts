import { useLayoutEffect, useRef, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { clamp, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import useLatestCallback from 'use-latest-callback';

/** The first frame may be dated before the start, and would jump back. */
const slowDown = (time: number) => {
  'worklet';
  return 1 - (1 - Math.max(0, time)) ** 3;
};
const TURN = { duration: 350, easing: slowDown };
/** A flick counts as a drag of this many seconds more. */
const MOMENTUM = 0.2;

type Pair = readonly [number, number];
const NONE: Pair = [0, 0];

export interface CarouselTurn {
  /** The place that the carousel faces; between two while it turns. */
  position: SharedValue<number>;
  /** Two pages that have changed places, so that a turn to a distant page passes none on its way. */
  swapped: SharedValue<Pair>;
}

/** A page has the place of its number, and the other way round. */
function swap(place: number, [one, other]: Pair): number {
  'worklet';
  if (place === one) return other;
  return place === other ? one : place;
}

/** How many pages to the right of the one in view. */
export function getOffset(page: number, { position, swapped }: CarouselTurn): number {
  'worklet';
  return swap(page, swapped.get()) - position.get();
}

interface CarouselTurnOptions {
  count: number;
  width: number;
  /** The page to show. */
  index: number;
  onSettle: (page: number) => void;
}

/** The movement of a carousel, with a finger or to another `index`. */
export function useCarouselTurn({ count, width, index, onSettle }: CarouselTurnOptions) {
  const position = useSharedValue(index);
  const swapped = useSharedValue(NONE);
  const start = useSharedValue(index);
  const target = useRef(index);
  /** While it turns, the page that it turns away from. */
  const [settled, setSettled] = useState(index);
  const [isHeld, setHeld] = useState(false);

  const settle = useLatestCallback((page: number) => {
    target.current = page;
    setSettled(page);
    setHeld(false);
    onSettle(page);
  });
  const turnTo = (place: number) => {
    'worklet';
    position.set(
      withTiming(place, TURN, (isFinished) => {
        if (!isFinished) return;
        const page = swap(place, swapped.get());
        swapped.set(NONE);
        position.set(page);
        scheduleOnRN(settle, page);
      }),
    );
  };

  const show = useLatestCallback((page: number) => {
    const { current: from } = target;
    if (page === from) return;
    target.current = page;
    const neighbour = page - Math.sign(page - from);
    if (neighbour !== from) {
      swapped.set([from, neighbour]);
      position.set(neighbour);
    }
    turnTo(page);
  });
  useLayoutEffect(() => show(index), [show, index]);

  const gesture = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onStart(() => {
      start.set(position.get());
      scheduleOnRN(setHeld, true);
    })
    .onUpdate(({ translationX }) => {
      position.set(clamp(start.get() - translationX / width, 0, count - 1));
    })
    .onEnd(({ translationX, velocityX }) => {
      const moved = Math.round(-(translationX + velocityX * MOMENTUM) / width);
      turnTo(clamp(Math.round(start.get()) + clamp(moved, -1, 1), 0, count - 1));
    });

  return { turn: { position, swapped } satisfies CarouselTurn, gesture, settled, isHeld };
}
