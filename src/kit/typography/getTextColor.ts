import { type ColorValue, StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import type { TextColor } from './TypographyComponent';

/** The colour value of a text colour, for what is drawn beside the text. */
export function getTextColor(color: TextColor): ColorValue | undefined {
  return StyleSheet.flatten(serviceLocator.styles.style[`typo_B1_regular_${color}_left_false`])
    ?.color;
}
