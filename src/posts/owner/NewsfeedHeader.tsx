/*
 * Draws a row with a heading at its start and, when one is given, an icon at its end; the two wrap
 * if they do not fit side by side. A line closes the row at the bottom unless `borderless` is set.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { H3, H4 } from '@/kit/typography/texts';

const styles = themedStyleSheet({
  row: [
    'alignSelfCenterMaxWidth',
    'bgPrimaryBackground',
    'paddingHorizontal4x',
    'paddingVertical3x',
    {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
  ],
  border: ['borderBottom', 'bcolorTertiaryBackground'],
});

export interface NewsfeedHeaderProps {
  title: string;
  small?: boolean;
  /** Stands at the end of the row. */
  endIcon?: ReactNode;
  borderless?: boolean;
}

/** The header of a section of a feed. */
export function NewsfeedHeader({ title, small, endIcon, borderless }: NewsfeedHeaderProps) {
  // The capital letter matters: JSX would take a lowercase tag for a built-in element.
  const Title = small ? H4 : H3;
  return (
    <View style={[styles.row, !borderless && styles.border]}>
      <Title accessibilityRole="header">{title}</Title>
      {endIcon}
    </View>
  );
}
