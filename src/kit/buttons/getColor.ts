/*
 * Picks colours in order of precedence: first the enabled button with a solid or darkened ground,
 * then the disabled one, then flat accents, then the rest. The label gets a colour name and the
 * spinner a colour value.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ThemeNumber } from '@/foundation/styles/ThemedStyles';

import type { TextColor } from '../typography/TypographyComponent';

export type ButtonMode = 'solid' | 'outline' | 'flat';
export type ButtonType = 'base' | 'action' | 'warning';

interface ButtonLook {
  theme: ThemeNumber;
  mode?: ButtonMode;
  type?: ButtonType;
  darkContent?: boolean;
  lightContent?: boolean;
  disabled?: boolean;
}

interface ButtonColors {
  textColor: TextColor;
  /** A colour value. */
  spinnerColor: string;
}

/** The colours of a button's label and spinner. */
export function getColor({
  theme,
  mode = 'solid',
  type = 'action',
  darkContent,
  lightContent,
  disabled,
}: ButtonLook): ButtonColors {
  const primaryText = serviceLocator.styles.getColor('PrimaryText');
  if ((mode === 'solid' || darkContent) && !disabled) {
    // White on the light theme's pale grey could not be read.
    if (type === 'base' && theme === 0 && !darkContent) {
      return { textColor: 'primary', spinnerColor: primaryText };
    }
    // In theme 1 an action label is black, while base and warning stay white.
    const color = type === 'action' && theme === 1 ? 'black' : 'white';
    return { textColor: color, spinnerColor: color };
  }
  // `darkContent` still counts here for disabled buttons alone, as enabled ones have returned
  // above.
  const onLayer = darkContent ? 'white' : lightContent ? 'black' : undefined;
  const spinnerColor = onLayer ?? primaryText;
  // The spinner keeps the layer's colour: disabled with `darkContent` gives a tertiary label but a
  // white spinner.
  if (disabled) return { textColor: 'tertiary', spinnerColor };
  if (mode === 'flat' && type === 'action') return { textColor: 'link', spinnerColor };
  if (mode === 'flat' && type === 'warning') return { textColor: 'danger', spinnerColor };
  return { textColor: onLayer ?? 'primary', spinnerColor };
}
