/*
 * Draws a count as short text in the icon colour. The caller's style comes last in the list and so
 * wins over the styles set here.
 */
import type { StyleProp, TextProps, TextStyle } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { abbrev } from '@/kit/controls/abbrev';
import { MText } from '@/kit/typography/MText';

const styles = themedStyleSheet({
  count: ['colorIcon', 'fontM', 'fontMedium'],
  spaced: ['marginLeft'],
});

export interface CounterProps extends Pick<TextProps, 'maxFontSizeMultiplier'> {
  /** Nothing shows for 0. */
  count: number;
  /** Leaves a gap to what stands before it. */
  spaced?: boolean;
  style?: StyleProp<TextStyle>;
}

export function Counter({ count, spaced, style, maxFontSizeMultiplier }: CounterProps) {
  // The element is rendered at a count of 0 too, only without text, so the margin of `spaced`
  // stays.
  return (
    <MText
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={[styles.count, spaced && styles.spaced, style]}
    >
      {count > 0 ? abbrev(count, 1) : ''}
    </MText>
  );
}
