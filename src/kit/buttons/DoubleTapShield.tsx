import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DOUBLE_TAP } from './useSingleTap';

/** Whether something has been there for longer than two quick taps take. */
export function useSettled(): boolean {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return isSettled;
}

/** Lies over what has just opened: the second of two quick taps is not meant for what the first has opened. */
export function DoubleTapShield() {
  return useSettled() ? null : <View style={StyleSheet.absoluteFill} testID="doubleTapShield" />;
}
