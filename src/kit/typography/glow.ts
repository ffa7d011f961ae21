import type { TextStyle } from 'react-native';

/** A soft edge for what stands on a picture. An iPhone draws no shadow that has no offset. */
export const glow = (textShadowColor: string, textShadowRadius: number): TextStyle => ({
  textShadowColor,
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius,
});
