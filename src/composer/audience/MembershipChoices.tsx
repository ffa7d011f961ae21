/*
 * Lists the member's support tiers as radio rows under a heading, or shows one of three messages
 * while there are none. The tiers and their loading state come from useSupportTiers, and a tap
 * hands the tier to the parent, which owns the choice.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Button } from '@/kit/buttons/Button';
import { Row } from '@/kit/layout/Row';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1, H4 } from '@/kit/typography/texts';
import type { SupportTier } from '@/models/entities/records';
import { useSupportTiers } from '@/models/services/useSupportTiers';

import { AudienceRow } from './AudienceRow';

interface MembershipChoicesProps {
  /** The urn of one of them. */
  chosen?: string;
  /**
   * Gets the whole tier, while the mark is found by comparing urns alone.
   */
  onChoose: (tier: SupportTier) => void;
}

/** The member's own memberships, for each of which a post can be. */
export const MembershipChoices = observer(function MembershipChoices({
  chosen,
  onChoose,
}: MembershipChoicesProps) {
  const { i18n } = serviceLocator;
  const { supportTiers, loading, error, refresh } = useSupportTiers();
  // Once there are tiers, a reload or a failure leaves them in place and shows neither spinner nor
  // error. With an empty list, loading goes before an error and an error before the invitation, so
  // the three exclude one another.
  const isEmpty = supportTiers.length === 0;
  // Serves two buttons: the one in the heading when there are tiers, and the one under the
  // invitation when there are none.
  const manage = () => serviceLocator.navigation.push('TierManagementScreen');
  return (
    <>
      <Row align="centerBetween" horizontal="L" top="L">
        <H4 accessibilityRole="header" font="bold">
          {i18n.t('composer.audienceSelector.memberships')}
        </H4>
        {!isEmpty && (
          <Button align="center" mode="flat" onPress={manage} size="small">
            {i18n.t('composer.audienceSelector.manage')}
          </Button>
        )}
      </Row>
      {supportTiers.map((tier) => (
        <AudienceRow
          key={tier.urn}
          onPress={() => onChoose(tier)}
          selected={tier.urn === chosen}
          subtitle={describe(tier)}
          title={tier.name}
        />
      ))}
      {isEmpty && loading && <CenteredLoading />}
      {isEmpty && !loading && error ? (
        <ErrorLoading message={i18n.t('error')} tryAgain={() => void refresh()} />
      ) : null}
      {isEmpty && !loading && !error && (
        <>
          <B1 color="secondary" horizontal="L" vertical="M">
            {i18n.t('monetize.membershipMonetize.descriptionLong')}
          </B1>
          <Button align="start" horizontal="L" mode="outline" onPress={manage} size="small">
            {i18n.t('composer.audienceSelector.getStarted')}
          </Button>
        </>
      )}
    </>
  );
});

/**
 * The price goes on a line of its own under the description; when that is missing or empty, the
 * price stands alone without a blank line above it.
 */
function describe({ description, usd }: SupportTier): string {
  const price = serviceLocator.i18n.t('membership.monthly', { usd });
  return description ? `${description}\n${price}` : price;
}
