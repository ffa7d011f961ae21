import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { useEffect } from 'react';
import useLatestCallback from 'use-latest-callback';

import type { AppNavigation } from '@/frame/navigation/routes';

/** Pressing the tab of the screen that is open is for the screen; from others it leads back here. */
export function useOwnTabPress(navigation: AppNavigation, onPress: () => void): void {
  const onTabPress = useLatestCallback(onPress);
  useEffect(
    () =>
      navigation
        .getParent<BottomTabNavigationProp<ParamListBase>>()
        ?.addListener('tabPress', (event) => {
          if (!navigation.isFocused()) return;
          event.preventDefault();
          onTabPress();
        }),
    [navigation, onTabPress],
  );
}
