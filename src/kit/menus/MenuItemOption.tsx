import { Pressable } from 'react-native';

import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/ICON_MAP';
import { MenuItem, type MenuItemProps } from './MenuItem';

export interface MenuItemOptionProps extends MenuItemProps {
  /** One of several, any of several, or (without a mode) one of several with a plain check mark. */
  mode?: 'radio' | 'checkbox';
  selected?: boolean;
  disabled?: boolean;
  /** For a title with links in it, which could not be reached in what is one thing to a screen reader. */
  accessibilityLabel?: string;
}

const ICONS: Record<'radio' | 'checkbox' | 'check', { on: IconName; off?: IconName }> = {
  radio: { on: 'radio-button-on', off: 'radio-button-off' },
  checkbox: { on: 'checkbox-marked', off: 'checkbox-blank' },
  check: { on: 'check' },
};

/** What only catches touches: what lies in it is reached by itself. */
const TOUCH_AREA = { accessibilityRole: 'none', accessible: false, tabIndex: -1 } as const;

/** A menu row as one choice of a group. */
export function MenuItemOption({
  mode,
  selected = false,
  disabled,
  icon,
  iconColor,
  primaryColor,
  accessibilityLabel,
  ...menuItemProps
}: MenuItemOptionProps) {
  const ownIcon = ICONS[mode ?? 'check'][selected ? 'on' : 'off'];
  const color = disabled ? 'IconDisabled' : (iconColor ?? (selected ? 'IconActive' : undefined));
  const choice = {
    accessibilityLabel,
    accessibilityRole: mode === 'checkbox' ? 'checkbox' : 'radio',
    'aria-checked': selected,
  } as const;
  const hasLinks = accessibilityLabel !== undefined;
  const box = hasLinks && (
    <Pressable {...choice} disabled={disabled} hitSlop={10} onPress={menuItemProps.onPress}>
      <Icon color={color} name={ownIcon} />
    </Pressable>
  );
  return (
    <MenuItem
      {...(hasLinks ? TOUCH_AREA : choice)}
      isRightIconButton={hasLinks}
      noIcon={!mode && !icon && !selected}
      {...menuItemProps}
      disabled={disabled}
      icon={box || (icon ?? ownIcon)}
      iconColor={color}
      primaryColor={disabled ? 'TertiaryText' : primaryColor}
    />
  );
}
