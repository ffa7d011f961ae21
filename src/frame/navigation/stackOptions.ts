import type { StackNavigationOptions } from '@react-navigation/stack';
import { Platform } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { drawHeader, drawOverlay } from './Card';

/** In a browser a card is otherwise as tall as what it holds, and the end of a list is out of reach. */
const fill = { flex: 1 };

/** A card over the screen below, which stays drawn. */
export const MODAL_CARD: StackNavigationOptions = {
  headerShown: false,
  cardStyle: { ...fill, backgroundColor: 'transparent' },
  gestureEnabled: false,
  keyboardHandlingEnabled: false,
  presentation: 'transparentModal',
  cardOverlayEnabled: true,
  cardOverlay: drawOverlay,
  header: drawHeader,
};

/** With large text a title beside the back button would otherwise run into the buttons at the right. */
export const ROOM_FOR_BUTTONS =
  Platform.OS === 'ios'
    ? undefined
    : ({
        headerTitleContainerStyle: { flexShrink: 1 },
        headerRightContainerStyle: { flexBasis: 'auto' },
      } as const);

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
    cardStyle: { ...fill, backgroundColor },
    headerStyle: { backgroundColor },
    ...ROOM_FOR_BUTTONS,
  };
}

export const NO_HEADER = { headerShown: false };
