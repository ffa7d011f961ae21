/*
 * Draws a menu row that acts as one switch: a press on it reports the opposite of `value`, and the
 * switch inside merely shows the state.
 */
import { Switch } from '@/kit/controls/Switch';
import { MenuItem, type MenuItemProps } from '@/kit/menus/MenuItem';

interface MenuItemToggleProps extends Omit<MenuItemProps, 'icon' | 'onPress'> {
  /**
   * Missing counts as off, so a press then reports true.
   */
  value?: boolean;
  onChange: (value: boolean) => void;
}

/** A menu row that switches something on and off. */
export const MenuItemToggle = ({ value = false, onChange, ...itemProps }: MenuItemToggleProps) => (
  <MenuItem
    accessibilityRole="switch"
    aria-checked={value}
    icon={<Switch value={value} />}
    isRightIconButton
    multiLine
    {...itemProps}
    onPress={() => onChange(!value)}
  />
);
