/*
 * Draws one menu entry as a pressable line with an icon and a bold name. It keeps no state and
 * knows no routes: where a press leads is up to the onPress it is given.
 */
import { Icon } from '@/kit/icons/Icon';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { PressableLine } from '@/kit/buttons/PressableLine';
import { Row } from '@/kit/layout/Row';
import { H3 } from '@/kit/typography/texts';

export interface DrawerItem {
  name: string;
  icon: IconName;
  onPress: () => void;
}

export const DrawerNavItem = ({ name, icon, onPress }: DrawerItem) => (
  <PressableLine onPress={onPress}>
    <Row align="centerStart" horizontal="XL" vertical="L">
      <Icon color="PrimaryText" name={icon} />
      <H3 font="bold" left="L">
        {name}
      </H3>
    </Row>
  </PressableLine>
);
