/*
 * Draws a menu entry in one of two weights: with an icon it is a large bold line, without one a
 * smaller plain line. Both let a long title wrap and run the same onPress.
 */
import type { ReactElement } from 'react';

import { PressableLine } from '@/kit/buttons/PressableLine';
import { Icon } from '@/kit/icons/Icon';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { Row } from '@/kit/layout/Row';
import { B1, H3 } from '@/kit/typography/texts';

import type { MenuOption } from './createEntry';

/** Lets a long name of a network's own take several lines. */
const wrapping = { flexShrink: 1 } as const;

/**
 * Required makes the optional fields of a menu option compulsory, so an entry cannot lack its
 * press action.
 */
export interface DrawerItem extends Required<MenuOption> {
  /** An entry without one is of less weight. */
  icon?: IconName | ReactElement;
}

/**
 * A string is taken as the name of an icon; an element is drawn as it is.
 */
export const DrawerNavItem = ({ title, icon, onPress }: DrawerItem) => (
  <PressableLine onPress={onPress} style={null}>
    {icon ? (
      <Row align="centerStart" horizontal="XL" vertical="L">
        {typeof icon === 'string' ? <Icon color="PrimaryText" name={icon} /> : icon}
        <H3 flat font="bold" left="L" containerStyle={wrapping}>
          {title}
        </H3>
      </Row>
    ) : (
      <Row horizontal="XL" vertical="M">
        <B1 flat style={wrapping}>
          {title}
        </B1>
      </Row>
    )}
  </PressableLine>
);
