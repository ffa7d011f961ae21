/*
 * Fills the space its parent leaves and centres a spinner in it, passing its layout on to whoever
 * asks.
 */
import { ActivityIndicator, StyleSheet, View, type ViewProps } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/**
 * Where the parent gives no height to fill, `minHeight` still leaves room for the spinner.
 */
const styles = StyleSheet.create({
  container: { flex: 1, minHeight: 100, alignItems: 'center', justifyContent: 'center' },
});

/** A spinner in the middle of the free space. */
export function CenteredLoading({ onLayout }: Pick<ViewProps, 'onLayout'>) {
  return (
    <View onLayout={onLayout} style={styles.container}>
      <ActivityIndicator color={serviceLocator.styles.getColor('Link')} size="large" />
    </View>
  );
}
