import { StyleSheet } from 'react-native';

import { Spacer, type SpacerProps } from './Spacer';

const alignments = StyleSheet.create({
  baseline: { alignItems: 'baseline', justifyContent: 'flex-start' },
  centerBoth: { alignItems: 'center', justifyContent: 'center' },
  centerStart: { alignItems: 'center', justifyContent: 'flex-start' },
  centerEnd: { alignItems: 'center', justifyContent: 'flex-end' },
  centerBetween: { alignItems: 'center', justifyContent: 'space-between' },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  flex: { flex: 1 },
  flexWrap: { flex: 1, flexWrap: 'wrap' },
  stretch: { alignItems: 'stretch' },
});

export interface RowProps extends SpacerProps {
  /** Where the children stand: across the row, then along it. */
  align?: keyof typeof alignments;
  /** Takes the free space. */
  flex?: boolean;
  /** Takes the free space and breaks into lines. */
  flexWrap?: boolean;
  /** Makes the children as high as the row. */
  stretch?: boolean;
}

export function Row({ align, flex, flexWrap, stretch, containerStyle, ...spacerProps }: RowProps) {
  const style = [
    styles.row,
    align && alignments[align],
    flex && styles.flex,
    flexWrap && styles.flexWrap,
    stretch && styles.stretch,
    containerStyle,
  ];
  // Called, not drawn as a component within another: lists have hundreds of these.
  return Spacer({ ...spacerProps, containerStyle: style });
}
