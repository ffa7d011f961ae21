import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';

const styles = StyleSheet.create({ deaf: { pointerEvents: 'none' } });

/** Takes no touches at first: the second of two quick taps is not meant for what the first has opened. */
export function AfterDoubleTap({ children }: { children: ReactNode }) {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return <View style={!isOver && styles.deaf}>{children}</View>;
}
