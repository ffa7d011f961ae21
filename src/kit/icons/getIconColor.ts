/*
 * Turns the props and states of an icon into one colour name, then into the current colour value
 * from the styles service.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ColorName } from '@/foundation/styles/colorTables';
import {
  ICON_COLOR_ACTIVE,
  ICON_COLOR_DEFAULT,
  ICON_COLOR_DISABLED,
  ICON_COLOR_LIGHT,
} from '@/foundation/styles/tokens';

export interface IconColorProps {
  /** Wins over the states below. */
  color?: ColorName;
  active?: boolean;
  activeColor?: ColorName;
  disabled?: boolean;
  disabledColor?: ColorName;
  light?: boolean;
  lightColor?: ColorName;
}

/** The colour value of an icon in its state. */
export function getIconColor({
  color,
  active,
  activeColor = ICON_COLOR_ACTIVE,
  disabled,
  disabledColor = ICON_COLOR_DISABLED,
  light,
  lightColor = ICON_COLOR_LIGHT,
}: IconColorProps): string {
  // The first that applies wins: `color`, active, light, disabled, default. With `light` and
  // `disabled` both set, `active` is undefined and falls through, so `lightColor` is taken.
  const name =
    (color ?? (active && activeColor)) ||
    (light && lightColor) ||
    (disabled && disabledColor) ||
    ICON_COLOR_DEFAULT;
  return serviceLocator.styles.getColor(name);
}
