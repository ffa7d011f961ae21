/*
 * Draws one pressable line of a menu: an optional icon, the title and a chevron. It holds no state
 * and hands presses to the caller.
 */
import { PressableLine } from '@/kit/buttons/PressableLine';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Icon } from '@/kit/icons/Icon';
import type { IconName } from '@/kit/icons/ICON_MAP';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';

const styles = themedStyleSheet({ title: ['flexContainer'] });

interface EarnItemProps {
  title: string;
  /** An entry without one is of less weight. */
  icon?: IconName;
  /**
   * Passed through useSingleTap, a hook, so it has to run on every render and not under a
   * condition.
   */
  onPress: () => void;
}

/**
 * The icon also sets the type: with one the title is primary and bold, without one secondary and
 * medium.
 */
export const EarnItem = ({ title, icon, onPress }: EarnItemProps) => (
  <PressableLine onPress={useSingleTap(onPress)}>
    <Row align="centerBetween" horizontal="XL" vertical="M">
      {icon && <Icon color="PrimaryText" name={icon} right="M" size={20} />}
      <B1
        color={icon ? 'primary' : 'secondary'}
        font={icon ? 'bold' : 'medium'}
        style={styles.title}
      >
        {title}
      </B1>
      <Icon color="SecondaryText" name="chevron-right" size={24} />
    </Row>
  </PressableLine>
);
