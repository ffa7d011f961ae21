/*
 * Draws an `Icon` in a padded, clipped circle whose background follows `active` unless the caller
 * gives a colour. The circle takes the spacing props, and the icon is `nested` so that they do not
 * count twice.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ICON_BACKGROUND, ICON_COLOR_ACTIVE, UNIT } from '@/foundation/styles/tokens';

import { getSpacingStylesNext } from '../layout/getSpacingStylesNext';
import { Icon, type IconProps } from './Icon';

const styles = StyleSheet.create({
  circle: { borderRadius: 200, padding: UNIT.S * 1.3, overflow: 'hidden' },
});

export interface IconCircledProps extends Omit<IconProps, 'nested' | 'style'> {
  /** A colour value, in place of the theme's. */
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** An icon on a round background. */
export function IconCircled({ active, backgroundColor, style, ...iconProps }: IconCircledProps) {
  // `backgroundColor` is a finished colour value, while the tokens are names that the theme has to
  // look up.
  const background =
    backgroundColor ?? serviceLocator.styles.getColor(active ? ICON_COLOR_ACTIVE : ICON_BACKGROUND);
  // `color` stands before the spread, so a caller's own colour replaces it.
  return (
    <View
      style={[
        styles.circle,
        { backgroundColor: background },
        getSpacingStylesNext(iconProps),
        style,
      ]}
    >
      <Icon color={active ? 'White' : 'Icon'} {...iconProps} nested />
    </View>
  );
}
