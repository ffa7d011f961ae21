import { Keyboard, Platform, Pressable, type PressableProps } from 'react-native';

/** A browser leaves a field by itself, and would take a tap on the field for one beside it. */
const leaveField = Platform.OS === 'web' ? undefined : Keyboard.dismiss;

/** Closes the keyboard at a tap beside the fields that it holds. */
export const DismissKeyboard = (props: PressableProps) => (
  <Pressable accessible={false} onPress={leaveField} tabIndex={-1} {...props} />
);
