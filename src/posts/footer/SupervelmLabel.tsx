/*
 * Holds the gradient for paid replies and a label drawn on it. The colours run from left to right,
 * the second being reached at 40% of the width, so the table must supply three colours to match
 * the three locations.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { SupervelmGradient } from '@/foundation/styles/colorTables';
import { B2 } from '@/kit/typography/texts';

/** What marks everything about paid replies. */
export const SUPERVELM_GRADIENT: Pick<
  ComponentProps<typeof LinearGradient>,
  'colors' | 'locations' | 'start' | 'end'
> = {
  colors: SupervelmGradient,
  locations: [0, 0.4, 1],
  start: { x: 0, y: 0 },
  end: { x: 1, y: 0 },
};

const styles = StyleSheet.create({ box: { borderRadius: 3, justifyContent: 'center' } });

export interface SupervelmLabelProps {
  text?: string;
  /** The typography of the text. */
  font?: typeof B2;
  /**
   * In points, 24 if left out; the text is centred within it.
   */
  height?: number;
}

/** Marks a paid question and its answer. */
export function SupervelmLabel({
  text = 'Supervelm',
  font: Text = B2,
  height = 24,
}: SupervelmLabelProps) {
  // The height is merged in here because it varies, while the stylesheet keeps what is fixed.
  return (
    <LinearGradient {...SUPERVELM_GRADIENT} style={[styles.box, { height }]}>
      <Text color="white" font="medium" horizontal="XS">
        {text}
      </Text>
    </LinearGradient>
  );
}
