import type { ComponentProps } from 'react';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

/**
 * Scrolls a form, and keeps the field that somebody types in above the keyboard. With a larger `bottomOffset`
 * there is also room for what stands below that field.
 */
export const FormScrollView = (props: ComponentProps<typeof KeyboardAwareScrollView>) => (
  <KeyboardAwareScrollView bottomOffset={50} keyboardShouldPersistTaps="handled" {...props} />
);
