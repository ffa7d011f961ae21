import { type ComponentProps, type ElementType, lazy, Suspense } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';

import type Foundation from '@expo/vector-icons/Foundation';
import type Ionicons from '@expo/vector-icons/Ionicons';
import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type MaterialIcons from '@expo/vector-icons/MaterialIcons';

/** The glyph names of each icon set that menus choose from. */
interface GlyphNames {
  material: ComponentProps<typeof MaterialIcons>['name'];
  'material-community': ComponentProps<typeof MaterialCommunityIcons>['name'];
  ionicon: ComponentProps<typeof Ionicons>['name'];
  foundation: ComponentProps<typeof Foundation>['name'];
}

export type VectorIconType = keyof GlyphNames;

/** A glyph of one of the icon sets: the compiler knows which names belong to which. */
export type VectorGlyph<Type extends VectorIconType = VectorIconType> = {
  [Key in Type]: { type: Key; name: GlyphNames[Key] };
}[Type];

export type VectorIconProps = VectorGlyph & {
  /** In points. */
  size?: number;
  /** A colour value. */
  color?: string;
  style?: StyleProp<TextStyle>;
};

// The names of all glyphs are long lists: each loads with the first icon of its set.
const ICON_SETS = {
  material: lazy(() => import('@expo/vector-icons/MaterialIcons')),
  'material-community': lazy(() => import('@expo/vector-icons/MaterialCommunityIcons')),
  ionicon: lazy(() => import('@expo/vector-icons/Ionicons')),
  foundation: lazy(() => import('@expo/vector-icons/Foundation')),
};

/** Any glyph of the big icon sets, for menus. Screens use `Icon`, which is there at once. */
export function VectorIcon({ type, size = 24, ...glyphProps }: VectorIconProps) {
  // Each set takes its own names only; `VectorGlyph` has paired them.
  const IconSet: ElementType = ICON_SETS[type];
  return (
    <Suspense fallback={<View style={{ width: size, height: size }} />}>
      <IconSet aria-hidden {...glyphProps} size={size} />
    </Suspense>
  );
}
