import { type Ref, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Scrolls only when its content is taller than itself. */
export function FitScrollView(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={(_, newHeight) => setContentHeight(newHeight)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      scrollEnabled={height < contentHeight}
      style={styles.fill}
      {...props}
    />
  );
}
