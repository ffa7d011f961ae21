/*
 * Asks for the memberships of the network with one query and draws a card for each. A membership
 * that is sold elsewhere gets a button that leads to its page; the others only say that they can't
 * be had here. If the first load fails, the heading stands alone.
 */
import { View } from 'react-native';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { currency } from '@/foundation/text/currency';
import { number } from '@/foundation/text/number';
import { Button } from '@/kit/buttons/Button';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { B1, H2, H3 } from '@/kit/typography/texts';
import {
  type GetSiteMembershipsAndSubscriptionsQuery,
  useGetSiteMembershipsAndSubscriptionsQuery,
} from '@/network/graphql/generated';
import { handleExternalMembership } from './handleExternalMembership';

type SiteMembership = GetSiteMembershipsAndSubscriptionsQuery['siteMemberships'][number];

/** In milliseconds. */
const FRESH = 300_000;

const styles = themedStyleSheet({
  card: [
    'bcolorPrimaryBorder',
    { alignItems: 'center', gap: 12, margin: 16, padding: 20, borderWidth: 1, borderRadius: 10 },
  ],
});

/** What the network of a tenant sells to its members. */
export default function TenantMembershipsScreen() {
  // The answer is never dropped from the cache, so a return to the screen shows the cards at once.
  // Once older than FRESH it counts as stale and may be fetched again behind them, as isLoading is
  // true only while there is no data.
  const { data, isLoading } = useGetSiteMembershipsAndSubscriptionsQuery(undefined, {
    gcTime: Infinity,
    staleTime: FRESH,
    retry: 3,
  });
  return (
    <Screen scroll>
      <Column space="L">
        <H2 accessibilityRole="header" align="center">
          {`Unleash the full ${TENANT} experience`}
        </H2>
      </Column>
      {isLoading && <CenteredLoading />}
      {data?.siteMemberships.map((membership) => (
        <MembershipCard key={membership.membershipGuid} membership={membership} />
      ))}
    </Screen>
  );
}

function MembershipCard({ membership }: { membership: SiteMembership }) {
  const { membershipDescription: description } = membership;
  return (
    <View style={styles.card}>
      <H3 align="center">{membership.membershipName}</H3>
      <B1 align="center">
        <B1 font="bold">{getPrice(membership)}</B1>
        {` / ${getPeriod(membership)}`}
      </B1>
      {!!description && <B1 align="center">{description}</B1>}
      {membership.isExternal ? (
        <Button mode="solid" onPress={() => handleExternalMembership(membership)} type="action">
          {serviceLocator.i18n.t('membership.join')}
        </Button>
      ) : (
        <B1 font="medium">Not available on mobile</B1>
      )}
    </View>
  );
}

/**
 * Prices arrive in cents: 500 becomes "$ 5.00", and 9000 in EUR becomes "EUR 90.00". A missing
 * currency counts as dollars, and the case of the code does not matter.
 */
function getPrice({ membershipPriceInCents: cents, priceCurrency }: SiteMembership): string {
  const isInDollars = !priceCurrency || priceCurrency.toUpperCase() === 'USD';
  return isInDollars
    ? currency(cents / 100, 'usd', 'prefix')
    : `${priceCurrency} ${number(cents / 100, 2)}`;
}

/**
 * The pricing model is looked at first, so a membership paid once never shows a period. A period
 * other than MONTHLY reads as a year.
 */
function getPeriod(membership: SiteMembership): string {
  if (membership.membershipPricingModel === 'ONE_TIME') return 'One-time payment';
  return membership.membershipBillingPeriod === 'MONTHLY' ? 'month' : 'year';
}
