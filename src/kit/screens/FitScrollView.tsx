/*
 * Compares the measured heights of frame and content to switch scrolling on or off, and reports
 * through `ScrolledContext` when the content leaves its top or returns. The caller's props come
 * last and replace the handlers here, so passing `onScroll`, for one, ends the reports.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type Ref, useCallback, useContext, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

import { ScrolledContext } from './ScrolledContext';

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Scrolls only when its content is taller than itself. */
export function FitScrollView(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  // Both heights start at 0, and 0 < 0 keeps scrolling off until something is measured.
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const tellScrolled = useContext(ScrolledContext);
  const isScrolled = useRef(false);
  // While another screen of the same card lies above this one, that alone has a say.
  useFocusEffect(
    useCallback(() => {
      // The position outlasts a loss of focus, so it is told again on return.
      if (isScrolled.current) tellScrolled?.(true);
      return () => {
        if (isScrolled.current) tellScrolled?.(false);
      };
    }, [tellScrolled]),
  );
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={(_, newHeight) => setContentHeight(newHeight)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onScroll={
        tellScrolled &&
        (({ nativeEvent }) => {
          // A bounce above the top gives a negative offset and counts as being at the top.
          const isAway = nativeEvent.contentOffset.y > 0;
          if (isAway !== isScrolled.current) tellScrolled(isAway);
          isScrolled.current = isAway;
        })
      }
      scrollEnabled={height < contentHeight}
      scrollEventThrottle={16}
      style={styles.fill}
      {...props}
    />
  );
}
