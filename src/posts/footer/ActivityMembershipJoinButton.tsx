/*
 * Draws a button that looks for the page selling the membership of a post and opens it in the
 * system, or shows the upgrade modal when there is no such page. The address is asked for at the
 * press, not at drawing, and the press has no effect if the member has left the screen by the time
 * it arrives.
 */
import { TENANT_IS_NON_PROFIT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { rememberPlace } from '@/foundation/navigation/rememberPlace';
import { isWebAddress } from '@/foundation/text/isWebAddress';
import { openLinkInSystem } from '@/frame/links/openLinkInSystem';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Button } from '@/kit/buttons/Button';
import { showUpgradeModal } from '@/network/config/upgradeModal';
import { useGetSiteMembershipForActivityQuery } from '@/network/graphql/generated';

export interface ActivityMembershipJoinButtonProps {
  activityGuid: string;
  title?: string;
}

/** Leads to the membership that opens a post. */
export function ActivityMembershipJoinButton({
  activityGuid,
  title = serviceLocator.i18n.t('membership.join'),
}: ActivityMembershipJoinButtonProps) {
  // Switched off, the query sends nothing by itself; refetch in findPurchaseUrl starts it.
  const { data, isFetching, refetch } = useGetSiteMembershipForActivityQuery(
    { activityGuid, externalOnly: true },
    { enabled: false },
  );

  const findPurchaseUrl = async () => {
    // An answer already held is used again. A failed refetch does not throw but resolves with the
    // error, which is logged, and the address is then usually undefined.
    const reply = data ? { data } : await refetch();
    if ('error' in reply && reply.error) {
      serviceLocator.log.exception('[ActivityMembershipJoinButton]', reply.error);
    }
    return reply.data?.lowestPriceSiteMembershipForActivity?.purchaseUrl;
  };
  const join = useSingleTap(async () => {
    // Has to be taken before the wait, or there would be nothing to compare the later screen with.
    const isStillThere = rememberPlace();
    const url = TENANT_IS_NON_PROFIT && (await findPurchaseUrl());
    if (!isStillThere()) return;
    if (url && isWebAddress(url)) await openLinkInSystem(url);
    else showUpgradeModal();
  }, activityGuid);

  return (
    <Button bottom="M" horizontal="L" loading={isFetching} onPress={join} stretch type="action">
      {title}
    </Button>
  );
}
