import { useLayoutEffect, useState } from 'react';
import { ReduceMotion } from 'react-native-reanimated';

interface Exiting {
  reduceMotion(how: ReduceMotion): unknown;
}

/**
 * For the `exiting` of a view that may leave before the component does. Once the component itself
 * leaves, nothing moves any more: a browser would go on with it over the next screen.
 */
export function useExiting<Exit extends Exiting>(create: () => Exit): Exit {
  const [exiting] = useState(create);
  useLayoutEffect(() => {
    exiting.reduceMotion(ReduceMotion.System);
    return () => void exiting.reduceMotion(ReduceMotion.Always);
  }, [exiting]);
  return exiting;
}
