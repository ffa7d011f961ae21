import {
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  useFocusEffect,
} from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import useLatestCallback from 'use-latest-callback';

import type { AppNavigation } from '@/frame/navigation/routes';

/** The tabs of a phone or the drawer of a tablet, which tell when they are pressed. */
type SectionNavigation = NavigationProp<
  ParamListBase,
  string,
  undefined,
  NavigationState,
  object,
  { tabPress: { data: undefined }; drawerItemPress: { data: undefined } }
>;

interface SectionVisits {
  /** The member comes back from another section, and not from a screen that was opened here. */
  onReturn: () => unknown;
  /** The member presses the tab or the drawer's entry while the screen is in view. */
  onPress: () => unknown;
}

/** For the first screen of a section. */
export function useSectionVisits(navigation: AppNavigation, visits: SectionVisits): void {
  const onReturn = useLatestCallback(visits.onReturn);
  const onPress = useLatestCallback(visits.onPress);
  const wasLeft = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (wasLeft.current) onReturn();
      const getOpenSection = () => navigation.getParent()?.getState().index;
      const own = getOpenSection();
      return () => {
        wasLeft.current = getOpenSection() !== own;
      };
    }, [navigation, onReturn]),
  );

  useEffect(() => {
    const section = navigation.getParent<SectionNavigation>();
    const press = () => {
      if (navigation.isFocused()) onPress();
    };
    const subscriptions = [
      section?.addListener('tabPress', press),
      section?.addListener('drawerItemPress', press),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe?.());
  }, [navigation, onPress]);
}
