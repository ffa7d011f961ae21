import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import { ICON_FONTS, type IconFont } from './iconFonts';
import { useIconFont } from './useIconFont';

const styles = StyleSheet.create({
  glyph: { fontStyle: 'normal', fontWeight: 'normal' },
  shadow: {
    textShadowColor: 'rgba(0, 0, 0, 0.25)',
    textShadowOffset: { width: -1, height: 1 },
    textShadowRadius: 3,
  },
});

export interface GlyphProps {
  font: IconFont;
  code: number;
  /** In points. */
  size: number;
  /** A colour value. */
  color?: string;
  shadow?: boolean;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** One character of an icon font. It says nothing to a screen reader: what it stands in has a name. */
export function Glyph({ font, code, size, color, shadow, style, testID }: GlyphProps) {
  const isReady = useIconFont(font);
  return (
    <Text
      aria-hidden
      accessible={false}
      allowFontScaling={false}
      selectable={false}
      style={[
        styles.glyph,
        { fontFamily: ICON_FONTS[font].family, fontSize: size, color },
        shadow && styles.shadow,
        style,
      ]}
      testID={testID}
    >
      {isReady ? String.fromCodePoint(code) : ''}
    </Text>
  );
}
