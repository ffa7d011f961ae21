/*
 * Gives a screen's header its right-hand button by handing the navigator a render function through
 * the screen options.
 */
import { useLayoutEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { SaveButton } from '@/kit/buttons/SaveButton';

/** Puts the way to the next step into the header. */
export function useContinueButton(
  navigation: AppNavigation,
  onPress: () => void,
  disabled = false,
): void {
  // An onPress created anew on each render sets the options again each time, so a stable callback
  // spares work.
  useLayoutEffect(() => {
    const headerRight = () => (
      <SaveButton disabled={disabled} onPress={onPress} text={serviceLocator.i18n.t('continue')} />
    );
    navigation.setOptions({ headerRight });
  }, [navigation, onPress, disabled]);
}
