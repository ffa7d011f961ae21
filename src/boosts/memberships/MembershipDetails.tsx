import { TENANT_IS_NON_PROFIT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { H3 } from '@/kit/typography/texts';

import type { ExternalMembership } from './handleExternalMembership';
import { MembershipJoinButton } from './MembershipJoinButton';

export interface MembershipDetailsProps {
  /** Without it all that is known is that it takes one. */
  membership?: (ExternalMembership & { membershipName: string }) | null;
  /** Closes the sheet. */
  onPress: () => unknown;
}

/** Who can see what the member wanted to see, and how to become one of them. */
export function MembershipDetails({ membership, onPress }: MembershipDetailsProps) {
  const isSold = TENANT_IS_NON_PROFIT && membership?.isExternal && membership.purchaseUrl;
  return (
    <>
      <H3 accessibilityRole="header" align="center" font="regular" horizontal="L" vertical="L">
        {membership ? (
          <>
            Only <H3 font="bold">{membership.membershipName}</H3> members can access this
          </>
        ) : (
          'Only members can access this post'
        )}
      </H3>
      {isSold ? (
        <MembershipJoinButton membership={membership} onPress={onPress} />
      ) : (
        <BottomSheetButton onPress={onPress} text={serviceLocator.i18n.t('dismiss')} />
      )}
    </>
  );
}
