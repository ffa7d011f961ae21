import { Platform } from 'react-native';

/** With large text a title beside the back button would otherwise run into the buttons at the right. */
export const ROOM_FOR_BUTTONS =
  Platform.OS === 'ios'
    ? undefined
    : ({
        headerTitleContainerStyle: { flexShrink: 1 },
        headerRightContainerStyle: { flexBasis: 'auto' },
      } as const);

export const NO_HEADER = { headerShown: false };
