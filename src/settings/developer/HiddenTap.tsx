import { useRef } from 'react';
import { Pressable, type PressableProps } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

const DEFAULT_COUNT = 10;

export interface HiddenTapProps extends PressableProps {
  /** As many presses do nothing; the next one switches the developer mode. */
  count?: number;
}

/** A way into the developer mode that nobody finds by chance. */
export function HiddenTap({ count, ...pressableProps }: HiddenTapProps) {
  const presses = useRef(0);
  const onPress = () => {
    presses.current += 1;
    if (presses.current <= (count || DEFAULT_COUNT)) return;
    presses.current = 0;
    const devMode = serviceLocator.resolve('devMode');
    devMode.setDevMode(!devMode.isActive);
  };
  // For screen readers and the keyboard it is not there: what it holds is.
  return <Pressable accessible={false} tabIndex={-1} {...pressableProps} onPress={onPress} />;
}
