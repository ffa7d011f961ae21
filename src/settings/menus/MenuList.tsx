import { MenuItem, type MenuItemProps } from '@/kit/menus/MenuItem';
import { MenuSubtitle } from '@/kit/menus/MenuSubtitle';

import type { MenuOption } from './createEntry';

type MenuListOption = MenuOption & Pick<MenuItemProps, 'icon'>;

export interface MenuListProps {
  /** Leaves out what this build or this member does not have. */
  options: (MenuListOption | null | false)[];
}

/** Rows below each other with one line between them. An option without an action is a heading. */
export const MenuList = ({ options }: MenuListProps) =>
  options
    .filter((option) => option !== null && option !== false)
    // A heading without rows goes with them.
    .filter((option, index, all) => option.onPress ?? all[index + 1]?.onPress)
    .map((option, index, all) =>
      option.onPress ? (
        <MenuItem
          key={option.title}
          multiLine
          noBorderTop={Boolean(all[index - 1]?.onPress)}
          {...option}
        />
      ) : (
        <MenuSubtitle key={option.title}>{option.title}</MenuSubtitle>
      ),
    );
