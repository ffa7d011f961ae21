import { type ParamListBase, useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect } from 'react';

/** A swipe down closes the card only where it begins above this height: the content below scrolls by itself. */
export function useSwipeArea(height: number): void {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  useEffect(() => {
    navigation.setOptions({ gestureResponseDistance: height });
  }, [navigation, height]);
}
