/*
 * Gives its children a thin frame with a gradient running from left to right, by fixing the
 * settings of GradientBorderView.
 */
import type { ViewProps } from 'react-native';

import { SupervelmGradient } from '@/foundation/styles/colorTables';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

import { GradientBorderView } from './GradientBorderView';

const styles = themedStyleSheet({
  frame: ['marginHorizontal4x', 'marginVertical3x'],
  content: ['bgPrimaryBackground'],
});

/** The frame of what a paid reply answers to. */
export function SupervelmBorderView(viewProps: ViewProps) {
  // The caller's props are spread first, so a style passed in is replaced by the frame's own.
  return (
    <GradientBorderView
      {...viewProps}
      borderRadius={5}
      borderWidth={1}
      colors={SupervelmGradient}
      end={{ x: 1, y: 0 }}
      innerStyle={styles.content}
      start={{ x: 0, y: 0 }}
      style={styles.frame}
    />
  );
}
