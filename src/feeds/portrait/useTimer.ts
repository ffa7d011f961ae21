import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  type SharedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import useLatestCallback from 'use-latest-callback';

import { useIsAppInUse } from '@/platform/useIsAppInUse';
import { useScreenReader } from '@/platform/useScreenReader';

interface TimerOptions {
  /** In milliseconds. */
  duration: number;
  isRunning: boolean;
  onEnd: () => void;
}

/** Counts the time while it runs and the app is in use. Answers the part that has passed, from 0 to 1. */
export function useTimer({ duration, isRunning, onEnd }: TimerOptions): SharedValue<number> {
  const part = useSharedValue(0);
  const end = useLatestCallback(onEnd);
  const isInUse = useIsAppInUse();
  // What is read aloud takes longer, and who listens has a button to go on.
  const hasScreenReader = useScreenReader();
  const runs = isRunning && isInUse && !hasScreenReader;

  useEffect(() => {
    if (!runs) return undefined;
    let isStopped = false;
    // The last moment may be on its way here when the timer stops.
    const finish = () => {
      if (!isStopped) end();
    };
    const rest = (1 - part.get()) * duration;
    const run = { duration: rest, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    part.set(
      withTiming(1, run, (isFinished) => {
        if (isFinished) scheduleOnRN(finish);
      }),
    );
    return () => {
      isStopped = true;
      cancelAnimation(part);
    };
  }, [runs, duration, part, end]);

  return part;
}
