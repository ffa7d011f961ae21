import type { ReactElement } from 'react';

import { MenuItem, type MenuItemProps } from '@/kit/menus/MenuItem';

import { ChoiceMark } from './ChoiceMark';

interface AudienceRowProps extends Pick<MenuItemProps, 'onPress' | 'subtitle' | 'noBorderTop'> {
  title: string;
  selected: boolean;
  /** Stands in the place of the mark while the row is not chosen. */
  picture?: ReactElement;
}

/** Somebody whom a post can be for. */
export function AudienceRow({ selected, picture, ...rowProps }: AudienceRowProps) {
  return (
    <MenuItem
      accessibilityRole="radio"
      aria-checked={selected}
      borderless
      leftIcon={!selected && picture ? picture : <ChoiceMark selected={selected} />}
      noIcon
      {...rowProps}
    />
  );
}
