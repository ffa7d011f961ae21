import {
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { getIconEntry } from './getIconEntry';
import type { IconName } from './ICON_MAP';
import { ICON_FONTS, type IconFont } from './iconFonts';
import { useIconFont } from './useIconFont';

const styles = StyleSheet.create({
  glyph: { fontStyle: 'normal', fontWeight: 'normal' },
  shadow: {
    textShadowColor: 'rgba(0, 0, 0, 0.25)',
    textShadowOffset: { width: -1, height: 1 },
    textShadowRadius: 3,
  },
  box: { display: 'flex', flexShrink: 0 },
});

/** There are few, and every row of a list asks for the same: browsers draw them by class. */
const looks = new Map<string, TextStyle>();

function getLook(font: IconFont, fontSize: number, color: string | undefined): TextStyle {
  const key = `${font} ${fontSize} ${color}`;
  let look = looks.get(key);
  if (!look) {
    const fontFamily = ICON_FONTS[font].family;
    look = StyleSheet.create({ look: { ...styles.glyph, fontFamily, fontSize, color } }).look;
    looks.set(key, look);
  }
  return look;
}

export interface GlyphProps {
  /** Without it, or with one that is not known, the default icon shows. */
  name?: IconName;
  /** Of the character itself, in points. */
  size: number;
  /** A colour value. */
  color?: string;
  shadow?: boolean;
  /** Of the box that it stands in. */
  boxStyle?: StyleProp<ViewStyle>;
  /** A margin above it. */
  top?: number;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/**
 * An icon as its font draws it, where its size has to be exact. Most places take `Icon`. It says nothing to
 * a screen reader: what it stands in has a name.
 */
export function Glyph({ name, size, color, shadow, boxStyle, top, style, testID }: GlyphProps) {
  const { font, code } = getIconEntry(name);
  const isReady = useIconFont(font);
  // In a browser a text can be a box itself.
  const isBox = Platform.OS === 'web' && boxStyle;
  const text = (
    <Text
      aria-hidden
      accessible={false}
      allowFontScaling={false}
      selectable={false}
      style={[
        getLook(font, size, color),
        shadow && styles.shadow,
        // What stands in the middle of a box moves by half of its margin.
        top !== undefined && (isBox ? { top: top / 2 } : { marginTop: top }),
        isBox && [styles.box, boxStyle],
        style,
      ]}
      testID={testID}
    >
      {isReady ? String.fromCodePoint(code) : ''}
    </Text>
  );
  return boxStyle && !isBox ? <View style={boxStyle}>{text}</View> : text;
}
