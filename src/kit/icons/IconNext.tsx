/*
 * Draws a glyph at a named size in a fixed box, or at an exact number of points without one. The
 * entry of the icon supplies a ratio for the glyph's size and an offset from the top.
 */
import { memo } from 'react';

import { ICON_SIZE_DEFAULT, ICON_SIZES } from '@/foundation/styles/tokens';

import { withSpacer } from '../layout/withSpacer';
import { getIconColor } from './getIconColor';
import { getIconEntry } from './getIconEntry';
import { Glyph } from './Glyph';
import type { IconProps } from './Icon';
import { iconBoxes } from './iconBoxes';

export type IconNextProps = Pick<
  IconProps,
  'name' | 'size' | 'color' | 'active' | 'disabled' | 'light' | 'shadow' | 'testID'
>;

function PlainIconNext({ name, size, shadow, testID, ...state }: IconNextProps) {
  const { ratio = 1, top } = getIconEntry(name);
  // No size means the default; a name that is not in the table falls back to medium.
  const points =
    typeof size === 'number' ? size : (ICON_SIZES[size ?? ICON_SIZE_DEFAULT] ?? ICON_SIZES.medium);
  // The ratio scales the glyph but not its box, so icons of one named size still line up.
  return (
    <Glyph
      boxStyle={typeof size === 'number' ? undefined : iconBoxes[size ?? ICON_SIZE_DEFAULT]}
      color={getIconColor(state)}
      name={name}
      shadow={shadow}
      size={points * ratio}
      testID={testID}
      top={top}
    />
  );
}
PlainIconNext.displayName = 'IconNext';

/** Like `Icon`, but a number is its size to the point, and the glyph is moved to look centred. */
export const IconNext = memo(withSpacer(PlainIconNext));
