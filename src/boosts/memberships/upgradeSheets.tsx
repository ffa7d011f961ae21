/*
 * Both functions push a sheet that ends in MembershipDetails. Where a membership can be looked up,
 * a small component runs the query and shows a spinner until it settles; otherwise the general
 * text appears without a request. A query that fails with nothing cached leaves the membership
 * undefined, which leads to the same general text.
 */
import { TENANT_IS_NON_PROFIT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';
import {
  useGetSiteMembershipForActivityQuery,
  useGetSiteMembershipQuery,
} from '@/network/graphql/generated';

import { MembershipDetails } from './MembershipDetails';

/** In milliseconds. A membership hardly ever changes. */
const CACHING = { staleTime: 300_000, gcTime: 3_600_000 };

interface SheetProps {
  guid: string;
  close: () => unknown;
}

/** Says which membership it takes; without a guid, that it takes one. */
export function showUpgradeModal(membershipGuid?: string): void {
  pushBottomSheet({
    accessibilityLabel: serviceLocator.i18n.t('membership.join'),
    safe: true,
    // The choice is made between components, so that the query hook is not mounted at all without
    // a guid.
    component: ({ close }) =>
      membershipGuid ? (
        <MemberShipModalContent close={close} guid={membershipGuid} />
      ) : (
        <MembershipDetails onPress={close} />
      ),
  });
}

/** Says which membership opens a post. */
export function showUpgradeModalForEntity(postGuid: string): void {
  pushBottomSheet({
    accessibilityLabel: serviceLocator.i18n.t('membership.join'),
    safe: true,
    // MembershipDetails offers a purchase only on non-profit networks, so the others are spared
    // the request.
    component: ({ close }) =>
      TENANT_IS_NON_PROFIT ? (
        <ActivityMemberShipModalContent close={close} guid={postGuid} />
      ) : (
        <MembershipDetails onPress={close} />
      ),
  });
}

function MemberShipModalContent({ guid, close }: SheetProps) {
  const { data, isLoading } = useGetSiteMembershipQuery({ membershipGuid: guid }, CACHING);
  if (isLoading) return <CenteredLoading />;
  return <MembershipDetails membership={data?.siteMembership} onPress={close} />;
}

function ActivityMemberShipModalContent({ guid, close }: SheetProps) {
  // The answer holds the membership with the lowest price for the post. CACHING is not passed, so
  // the defaults of the client apply here.
  const { data, isLoading } = useGetSiteMembershipForActivityQuery({
    activityGuid: guid,
    externalOnly: true,
  });
  if (isLoading) return <CenteredLoading />;
  return (
    <MembershipDetails membership={data?.lowestPriceSiteMembershipForActivity} onPress={close} />
  );
}
