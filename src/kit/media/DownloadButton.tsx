/*
 * Draws a round button in the middle of the area it covers, with a sign that follows `progress`:
 * an arrow, then a spinner, then a ring that fills.
 */
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';

import { Glyph } from '../icons/Glyph';
import { ProgressRing } from './ProgressRing';

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 50,
    height: 50,
    borderRadius: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});

export interface DownloadButtonProps {
  /**
   * Also called for presses during a download, as the button is not disabled then: the receiver
   * has to ignore repeats.
   */
  onPress: () => void;
  /** From 0 to 1; nothing before the download. */
  progress?: number;
}

/** Covers an image that the data saver keeps from loading. */
export function DownloadButton({ onPress, progress }: DownloadButtonProps) {
  // 0 and undefined differ here: a check for truthiness would bring back the arrow right after the
  // tap.
  return (
    <TouchableOpacity
      accessibilityLabel="Download"
      accessibilityRole="button"
      activeOpacity={0.9}
      aria-busy={progress !== undefined}
      onPress={onPress}
      style={styles.area}
    >
      <View style={styles.circle}>
        {progress === undefined ? (
          <Glyph color="white" name="arrow-down" size={30} />
        ) : progress === 0 ? (
          <ActivityIndicator color="white" size={30} />
        ) : (
          <ProgressRing color="white" progress={progress} size={30} />
        )}
      </View>
    </TouchableOpacity>
  );
}
