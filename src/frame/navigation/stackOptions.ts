import type { StackNavigationOptions } from '@react-navigation/stack';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** A card over the screen below, which stays drawn. */
export const MODAL_CARD: StackNavigationOptions = {
  headerShown: false,
  cardStyle: { backgroundColor: 'transparent' },
  gestureEnabled: false,
  keyboardHandlingEnabled: false,
  presentation: 'transparentModal',
  cardOverlayEnabled: true,
};

export const SWIPE_TO_CLOSE: StackNavigationOptions = {
  gestureEnabled: true,
  gestureResponseDistance: 240,
};

/** A screen like those of the app's native stacks, among the cards. */
export function getHeaderCard(): StackNavigationOptions {
  const backgroundColor = serviceLocator.styles.getColor('PrimaryBackground');
  return {
    headerShown: true,
    animation: 'slide_from_right',
    cardStyle: { backgroundColor },
    headerStyle: { backgroundColor },
  };
}

export const NO_HEADER = { headerShown: false };
