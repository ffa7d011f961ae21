import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import useLatestCallback from 'use-latest-callback';

import { MText } from '@/kit/typography/MText';
import { formatSeconds } from '@/media/video/formatSeconds';

/** In milliseconds. */
const TICK = 100;

interface VideoClockProps {
  /** Answers the time that has been recorded, in milliseconds. */
  getTime: () => number;
  isRunning: boolean;
  /** The limit, in seconds. */
  timer: number;
  /** The limit is reached. */
  onTimer: () => void;
  style?: StyleProp<TextStyle>;
}

/** Shows how long a recording is, and ends it in time. */
export function VideoClock({ getTime, isRunning, timer, onTimer, style }: VideoClockProps) {
  const [seconds, setSeconds] = useState(0);
  const tick = useLatestCallback(() => {
    const time = getTime();
    setSeconds(Math.floor(time / 1000));
    // The next one would be too late.
    if (time + TICK >= timer * 1000) onTimer();
  });
  useEffect(() => {
    if (!isRunning) return undefined;
    const interval = setInterval(tick, TICK);
    return () => clearInterval(interval);
  }, [isRunning, tick]);
  return <MText style={style}>{formatSeconds(seconds)}</MText>;
}
