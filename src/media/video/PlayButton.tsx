import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/kit/icons/Glyph';
import { MPressable } from '@/kit/buttons/MPressable';

import { CONTROL_COLOR } from './controls';

const SIZE = 48;

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  // The triangle's weight lies to its left.
  glyph: { left: 3 },
});

export interface PlayButtonProps {
  paused: boolean;
  /** Without it the button is a mere sign. */
  onPress?: () => void;
}

export function PlayButton({ paused, onPress }: PlayButtonProps) {
  const glyph = (
    <Glyph
      color={CONTROL_COLOR}
      name={paused ? 'play' : 'pause'}
      shadow
      size={SIZE - 25}
      style={styles.glyph}
    />
  );
  if (!onPress) return <View style={styles.disc}>{glyph}</View>;
  return (
    <MPressable
      accessibilityLabel={paused ? 'Play' : 'Pause'}
      // Otherwise it fills a square around the disc.
      android_ripple={{ color: 'rgba(255, 255, 255, 0.3)', radius: SIZE / 2 }}
      onPress={onPress}
      style={styles.disc}
    >
      {glyph}
    </MPressable>
  );
}
