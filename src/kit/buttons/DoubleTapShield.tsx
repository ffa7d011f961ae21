import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * In milliseconds. The second of two quick taps has come by then, and nobody aims at what opens any sooner,
 * wherever they tap: it may well be for what was there before.
 */
const SETTLING = 300;

/** Whether something has been there for so long that a tap is meant for it. */
export function useSettled(): boolean {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLING);
    return () => clearTimeout(timer);
  }, []);
  return isSettled;
}

/**
 * Lies over what has just opened: the second of two quick taps is not meant for what the first has opened. Every
 * card that opens has one. On a slow device a screen may draw itself only after that: where it has a button in the
 * place of the one that opened it, it brings its own.
 */
export function DoubleTapShield() {
  return useSettled() ? null : <View style={StyleSheet.absoluteFill} testID="doubleTapShield" />;
}
