import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ColorName } from './colorTables';
import type { fixedStyles } from './fixedStyles';
import type { UNIT } from './tokens';

type Side = 'Top' | 'Bottom' | 'Left' | 'Right';
type Count = `${number}x`;

type SpacingSide = '' | Side | 'Vertical' | 'Horizontal';
type SpacingName =
  `${`${'margin' | 'padding'}${SpacingSide}` | 'gap'}${'' | keyof typeof UNIT | Count}`;

/** Fills, writes, frames or shades with a colour of the theme, or always with the light or dark one. */
export type ColorStyleName =
  `${'bg' | 'color' | 'bcolor' | 'shadow'}${ColorName}${'' | '_Light' | '_Dark'}`;

/** Composed by the text components of the kit. */
type TypographyName = `typo_${string}`;

type BorderName = `border${'' | Side | 'Radius'}${'' | Count}`;

/** In percent of the parent, of one or two digits. */
type SizeName = `${'width' | 'height'}${number}`;

export type StyleName =
  | keyof ReturnType<typeof fixedStyles>
  | SpacingName
  | ColorStyleName
  | TypographyName
  | BorderName
  | SizeName;

/** Every property that a view, a text or an image can have. */
export interface AnyStyle
  extends TextStyle, Pick<ImageStyle, 'resizeMode' | 'overlayColor' | 'tintColor' | 'objectFit'> {}

/** Fits views, texts and images alike. */
export type StyleEntry = StyleProp<ViewStyle & TextStyle & ImageStyle>;

/** What a look is composed of: names, styles, and nothing where a condition does not hold. */
export type StyleItem = StyleName | StyleProp<AnyStyle>;
