import type { IconName } from '../icons/ICON_MAP';
import { MenuItem, type MenuItemProps } from './MenuItem';

export interface MenuItemOptionProps extends MenuItemProps {
  /** One of several, any of several, or (without a mode) one of several with a plain check mark. */
  mode?: 'radio' | 'checkbox';
  selected?: boolean;
  disabled?: boolean;
}

const ICONS: Record<'radio' | 'checkbox' | 'check', { on: IconName; off?: IconName }> = {
  radio: { on: 'radio-button-on', off: 'radio-button-off' },
  checkbox: { on: 'checkbox-marked', off: 'checkbox-blank' },
  check: { on: 'check' },
};

/** A menu row as one choice of a group. */
export function MenuItemOption({
  mode,
  selected = false,
  disabled,
  icon,
  iconColor,
  primaryColor,
  ...menuItemProps
}: MenuItemOptionProps) {
  const ownIcon = ICONS[mode ?? 'check'][selected ? 'on' : 'off'];
  return (
    <MenuItem
      accessibilityRole={mode === 'checkbox' ? 'checkbox' : 'radio'}
      aria-checked={selected}
      noIcon={!mode && !icon && !selected}
      {...menuItemProps}
      disabled={disabled}
      icon={icon ?? ownIcon}
      iconColor={disabled ? 'IconDisabled' : (iconColor ?? (selected ? 'IconActive' : undefined))}
      primaryColor={disabled ? 'TertiaryText' : primaryColor}
    />
  );
}
