import { StyleSheet } from 'react-native';

import { Spacer, type SpacerProps } from './Spacer';
import { themedStyleSheet } from './themedStyleSheet';

const alignments = StyleSheet.create({
  centerBoth: { alignItems: 'center', justifyContent: 'center' },
  centerStart: { alignItems: 'flex-start', justifyContent: 'center' },
  centerEnd: { alignItems: 'flex-end', justifyContent: 'center' },
});

const styles = StyleSheet.create({
  column: { flexDirection: 'column' },
  flex: { flex: 1 },
  stretch: { height: '100%', flexGrow: 1 },
});

/** Fill the space on a background of the theme. */
export const backgrounds = themedStyleSheet({
  primary: ['flexContainer', 'bgPrimaryBackground'],
  secondary: ['flexContainer', 'bgSecondaryBackground'],
  tertiary: ['flexContainer', 'bgTertiaryBackground'],
});

export type Background = keyof typeof backgrounds;

export interface ColumnProps extends SpacerProps {
  /** Where the children stand: across the column, then along it. */
  align?: keyof typeof alignments;
  /** Takes the free space. */
  flex?: boolean;
  /** As high as its parent. */
  stretch?: boolean;
  /** Fills the space it is given with this background. */
  background?: Background;
}

export function Column({
  align,
  flex,
  stretch,
  background,
  containerStyle,
  ...spacerProps
}: ColumnProps) {
  const style = [
    styles.column,
    align && alignments[align],
    flex && styles.flex,
    stretch && styles.stretch,
    background && backgrounds[background],
    containerStyle,
  ];
  // Called, not drawn as a component within another: lists have hundreds of these.
  return Spacer({ ...spacerProps, containerStyle: style });
}
