import { StyleSheet, type TextStyle } from 'react-native';
import type { ColorName } from './colorTables';
import type { StyleEntry, ColorStyleName } from './styleNames';
import type { ThemedStyles } from './ThemedStyles';
import { FONT_FAMILY, STEP, TYPES, UNIT } from './tokens';

type TypeName = keyof typeof TYPES;

/** Gives the style that a name spells out, or nothing when the name is of another kind. */
type Grammar = (name: string, source: ThemedStyles) => StyleEntry | undefined;

/** A style that never changes: one made by the style sheet is drawn by class name in the browser. */
const constant = (property: string, value: number | string | undefined): StyleEntry =>
  StyleSheet.create({ style: { [property]: value } }).style;

/** The number in "3x". */
function getCount(text: string): number | undefined {
  const digits = /(\d{1,2})x/.exec(text)?.[1];
  return digits === undefined ? undefined : Number(digits);
}

/** "padding", "marginTop2x", "paddingHorizontalXL", "gap3x". */
const spacing: Grammar = (name) => {
  const match = /^(margin|padding|gap)(Top|Bottom|Left|Right|Vertical|Horizontal)?(.*)$/.exec(name);
  if (!match) {
    return undefined;
  }
  const [, word, side = '', size = ''] = match;
  const property = `${word}${side}`;
  if (!size.endsWith('x')) {
    return constant(property, size ? UNIT[size as keyof typeof UNIT] : STEP);
  }
  const count = getCount(size);
  return count === undefined ? undefined : constant(property, count * STEP || 1);
};

const COLOR_PROPERTIES: Record<string, keyof TextStyle> = {
  bg: 'backgroundColor',
  color: 'color',
  bcolor: 'borderColor',
  shadow: 'shadowColor',
};

/** "bgPrimaryBackground", "colorLink", "bcolorPrimaryBorder", "colorPrimaryText_Dark". */
export function colors(name: string, source: ThemedStyles): StyleEntry | undefined {
  const match = /^(bg|color|bcolor|shadow)(.*?)(_Light|_Dark)?$/.exec(name);
  if (!match) {
    return undefined;
  }
  const [, prefix = '', color, ending] = match;
  const theme = ending ? (ending === '_Dark' ? 1 : 0) : source.theme;
  const style = { [COLOR_PROPERTIES[prefix]!]: source.getColor(color as ColorName, theme) };
  // Development builds freeze every style that is drawn, except sealed ones: these are to change.
  return Object.seal(style);
}

const TYPOGRAPHY_COLORS: Record<string, ColorStyleName | undefined> = {
  primary: 'colorPrimaryText',
  primaryDark: 'colorPrimaryText_Dark',
  secondary: 'colorSecondaryText',
  secondaryDark: 'colorSecondaryText_Dark',
  tertiary: 'colorTertiaryText',
  tertiaryDark: 'colorTertiaryText_Dark',
  link: 'colorLink',
  white: 'colorWhite',
  green: 'colorGreen',
  black: 'colorBlack',
  danger: 'colorAlert',
};

/** Type, font, colour, alignment and whether lines stand close: "typo_B2_medium_link_left_false". */
const typography: Grammar = (name, source) => {
  const match = /^typo_(.+)_([^_]+)_([^_]+)_([^_]+)_([^_]+)$/.exec(name);
  if (!match) {
    return undefined;
  }
  const [, type, font, color = '', align, flat] = match;
  const colorName = TYPOGRAPHY_COLORS[color];
  const size = TYPES[type as TypeName] as (typeof TYPES)[TypeName] | undefined;
  return [
    // The entry that all share, so that these texts follow the theme too.
    colorName && source.style[colorName],
    constant('fontFamily', FONT_FAMILY[font as keyof typeof FONT_FAMILY]),
    size,
    constant('textAlign', align),
    flat === 'true' && size && constant('lineHeight', size.fontSize + 2),
  ];
};

/** "border", "borderTop2x", "borderRadius10x": a count stands for points here. */
const borders: Grammar = (name) => {
  const match = /^border(Top|Bottom|Left|Right|Radius)?(.*)$/.exec(name);
  if (!match) {
    return undefined;
  }
  const [, side = '', size = ''] = match;
  const property = side === 'Radius' ? 'borderRadius' : `border${side}Width`;
  const width = size ? getCount(size) : 1;
  return width === undefined ? undefined : constant(property, width);
};

/** "width50", "height100". */
const sizes: Grammar = (name) => {
  const match = /^(width|height)(\d{1,2})/.exec(name);
  return match?.[1] && constant(match[1], `${match[2]}%`);
};

/** The first that knows a name decides, even when its style sets nothing. */
export const GRAMMARS: readonly Grammar[] = [spacing, colors, typography, borders, sizes];
