/*
 * Draws a pressable row with an optional icon before its title. The glyph props and `icon` are two
 * ways to fill the same box, and a glyph name wins if both are given. Press handling, role and
 * checked state pass straight to `MPressable`.
 */
import type { ReactElement } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

import { MPressable, type MPressableProps } from '../buttons/MPressable';
import { VectorIcon, type VectorGlyph, type VectorIconType } from '../icons/VectorIcon';
import { themedStyleSheet } from '../layout/themedStyleSheet';
import { MText } from '../typography/MText';
import { B1 } from '../typography/texts';

/**
 * The icon box has a fixed width, so titles line up under each other: 20 + 25 + 16 puts them 61
 * points from the left. A row without an icon starts its title at 20.
 */
const styles = themedStyleSheet({
  row: [
    {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-start',
      minHeight: 44,
      paddingVertical: 12,
      paddingHorizontal: 20,
    },
  ],
  icon: [{ width: 25, marginRight: 16, alignItems: 'center', justifyContent: 'center' }],
  title: [{ flexShrink: 1 }],
  styledTitle: [{ flexShrink: 1, fontSize: 16, fontWeight: '500' }],
});

/** A glyph by its name in one of the big icon sets, by default "material": no icon name of the app. */
export type MenuGlyph =
  | {
      /**
       * Makes one member for each icon set and joins them into a union, so a name is accepted only
       * with the set that has it.
       */
      [Type in VectorIconType]: { iconType: Type; iconName: VectorGlyph<Type>['name'] };
    }[VectorIconType]
  | { iconType?: undefined; iconName?: VectorGlyph<'material'>['name'] };

export interface SheetRowProps extends Pick<
  MPressableProps,
  'accessibilityRole' | 'aria-checked' | 'testID'
> {
  title: string;
  /**
   * Sizes a glyph only, 24 by default; an `icon` element brings its own size.
   */
  iconSize?: number;
  /** Without it the row is only a text. */
  onPress?: () => void;
  /**
   * Comes after the row's own style and can override it.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Giving it also swaps the `B1` title for an `MText` of size 16 and weight 500, on which this
   * style is laid.
   */
  textStyle?: StyleProp<TextStyle>;
}

export type BottomSheetMenuItemProps = SheetRowProps &
  MenuGlyph & {
    /** An element in place of the glyph. */
    icon?: ReactElement;
  };

/** A row of a menu in a sheet. */
export function BottomSheetMenuItem({
  iconName,
  iconType = 'material',
  icon,
  iconSize = 24,
  title,
  style,
  textStyle,
  ...pressableProps
}: BottomSheetMenuItemProps) {
  // The spread carries no `style`, which was taken out above to be merged with that of the row.
  return (
    <MPressable {...pressableProps} style={[styles.row, style]}>
      {(iconName || icon) && (
        <View style={styles.icon}>
          {iconName ? (
            <VectorIcon
              {...({ type: iconType, name: iconName } as VectorGlyph)}
              color={serviceLocator.styles.getColor('SecondaryText')}
              size={iconSize}
            />
          ) : (
            icon
          )}
        </View>
      )}
      {textStyle ? (
        <MText style={[styles.styledTitle, textStyle]}>{title}</MText>
      ) : (
        <B1 font="medium" style={styles.title}>
          {title}
        </B1>
      )}
    </MPressable>
  );
}
