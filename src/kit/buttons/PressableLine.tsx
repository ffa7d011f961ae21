import { StyleSheet, TouchableHighlight, type TouchableHighlightProps, View } from 'react-native';

import { TRANSPARENCY } from '@/foundation/styles/tokens';

const styles = StyleSheet.create({ line: { flex: 1 } });

/** A row across the screen that darkens while it is touched. */
export function PressableLine({ children, ...touchableProps }: TouchableHighlightProps) {
  return (
    <TouchableHighlight
      accessibilityRole="button"
      style={styles.line}
      underlayColor={TRANSPARENCY.DARKEN10}
      {...touchableProps}
    >
      <View>{children}</View>
    </TouchableHighlight>
  );
}
