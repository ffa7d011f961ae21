import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ICON_SIZE_DEFAULT, ICON_SIZES } from '@/foundation/styles/tokens';

import { getSpacingStylesNext, type SpacingProps } from '../layout/getSpacingStylesNext';
import { getNamedSize, getNumericSize } from '../layout/sizes';
import { getIconColor, type IconColorProps } from './getIconColor';
import { getIconEntry } from './getIconEntry';
import { Glyph } from './Glyph';
import type { IconName } from './ICON_MAP';
import { iconBoxes, type IconSize } from './iconBoxes';

export interface IconProps extends SpacingProps, IconColorProps {
  name?: IconName;
  /** A number becomes the nearest of the named sizes. */
  size?: IconSize | number;
  shadow?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Leaves the spacing props to the component around it. */
  nested?: boolean;
  testID?: string;
}

/** An icon of the app in a box of its size, whatever the glyph's own shape. */
export const Icon = memo(function Icon({
  name,
  size,
  shadow,
  style,
  nested,
  testID,
  ...others
}: IconProps) {
  const { ratio = 1, transform } = getIconEntry(name);
  return (
    <Glyph
      boxStyle={[
        iconBoxes[getNamedSize(size, ICON_SIZES, ICON_SIZE_DEFAULT)],
        !nested && getSpacingStylesNext(others),
        style,
        transform && { transform },
      ]}
      color={getIconColor(others)}
      name={name}
      shadow={shadow}
      size={getNumericSize(size, ICON_SIZES, ICON_SIZE_DEFAULT) * ratio}
      testID={testID}
    />
  );
});
