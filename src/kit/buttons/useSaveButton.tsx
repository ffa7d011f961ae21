import { useLayoutEffect } from 'react';

import type { AppNavigation } from '@/frame/navigation/routes';

import { SaveButton, type SaveButtonProps } from './SaveButton';

/** Puts the button that ends a form, or a step of it, into the header of the screen. */
export function useSaveButton(
  navigation: Pick<AppNavigation, 'setOptions'>,
  { onPress, text, disabled, spinner }: Omit<SaveButtonProps, 'style'>,
): void {
  useLayoutEffect(() => {
    const headerRight = () => (
      <SaveButton disabled={disabled} onPress={onPress} spinner={spinner} text={text} />
    );
    navigation.setOptions({ headerRight });
  }, [navigation, onPress, text, disabled, spinner]);
}
