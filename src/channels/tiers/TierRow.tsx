/*
 * Draws one tier as a menu row with its name and monthly price, such as '$5+ / mth', and as a
 * radio option where `isSelected` is given.
 */
import { observer } from 'mobx-react-lite';

import { MenuItem } from '@/kit/menus/MenuItem';
import type { SupportTier } from '@/models/entities/records';

interface TierRowProps {
  tier: SupportTier;
  onPress?: () => void;
  /** Only where one of the rows is chosen. */
  isSelected?: boolean;
}

export const TierRow = observer(function TierRow({ tier, onPress, isSelected }: TierRowProps) {
  // Undefined means that there is no choice at all, while false is an option not taken: it has the
  // check icon too, in another color.
  const choice =
    isSelected === undefined
      ? undefined
      : ({
          accessibilityRole: 'radio',
          'aria-checked': isSelected,
          icon: 'check',
          iconColor: isSelected ? undefined : 'PrimaryBackground',
        } as const);
  return <MenuItem {...choice} label={`$${tier.usd}+ / mth`} onPress={onPress} title={tier.name} />;
});
