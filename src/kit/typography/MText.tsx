import type { Ref } from 'react';
import { Text, type TextProps } from 'react-native';

import { FONT_FAMILY } from '@/foundation/styles/tokens';

import { themedStyleSheet } from '../layout/themedStyleSheet';

const styles = themedStyleSheet({
  text: ['colorPrimaryText', { fontFamily: FONT_FAMILY.regular }],
});

/** A plain text in the theme's colour, for the places that style it themselves. */
export function MText({ style, ...textProps }: TextProps & { ref?: Ref<Text> }) {
  return <Text {...textProps} style={[styles.text, style]} />;
}
