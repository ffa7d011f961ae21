/*
 * Shows a member's tiers as rows under a heading, after a loading or error state, and offers to
 * add the first one when the list is empty. The store is the shared state: this component loads it
 * and passes it on to 'TierScreen', whose additions and removals appear here because the component
 * observes it. With `onSelect` the same rows serve as a choice.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteParams } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { Row } from '@/kit/layout/Row';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Empty } from '@/kit/status/Empty';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B2 } from '@/kit/typography/texts';
import type { SupportTier } from '@/models/entities/records';
import { createTierManagementStore, type TierManagementStore } from './createTierManagementStore';
import { TierRow } from './TierRow';

interface TierManagementProps {
  navigation: { push(name: 'TierScreen', params: RouteParams['TierScreen']): void };
  /** For who has to know what the list holds. */
  store?: TierManagementStore;
  /** The one that is chosen, where `onSelect` is given. */
  selectedTier?: SupportTier;
  /** A press on a membership chooses it, and does not open it for a change. */
  onSelect?: (tier: SupportTier) => void;
}

/** The memberships that the member offers. */
export const TierManagement = observer(function TierManagement({
  navigation,
  store: given,
  selectedTier,
  onSelect,
}: TierManagementProps) {
  const { i18n } = serviceLocator;
  // The initializer runs on the first render only, so a store given later is not taken up.
  const [store] = useState(() => given ?? createTierManagementStore());
  useEffect(() => void store.load(), [store]);

  // Checked before `loaded`, which stays true after a first success: a failed reload shows the
  // error rather than the old list. A retry clears the error first, so the loading state or the
  // old list comes back meanwhile.
  if (store.errorLoading) {
    return <ErrorLoading message={i18n.t('cantLoad')} tryAgain={() => void store.load()} />;
  }
  if (!store.loaded) return <CenteredLoading />;

  const open = (tier: SupportTier | false) =>
    navigation.push('TierScreen', { tier, tierManagementStore: store });
  const { support_tiers: tiers } = store;
  if (tiers.length === 0) {
    return (
      <Empty subtitle={i18n.t('settings.noTiersSubTitle')} title={i18n.t('settings.noTiersTitle')}>
        <Button
          align="center"
          mode="outline"
          onPress={() => open(false)}
          size="large"
          type="action"
        >
          {i18n.t('settings.addFirstTier')}
        </Button>
      </Empty>
    );
  }
  // With `onSelect`, rows that are not chosen get `isSelected` false rather than undefined, which
  // marks them as options too. Comparing by urn also matches a record from an earlier load.
  return (
    <>
      <Row align="centerBetween" bottom="L" horizontal="L" top="M">
        <B2 accessibilityRole="header" color="secondary">
          {i18n.t('monetize.membershipMonetize.label')}
        </B2>
        <B2 color="link" onPress={() => open(false)}>
          {i18n.t('settings.addTier')}
        </B2>
      </Row>
      {tiers.map((tier) =>
        onSelect ? (
          <TierRow
            key={tier.guid}
            isSelected={tier.urn === selectedTier?.urn}
            onPress={() => onSelect(tier)}
            tier={tier}
          />
        ) : (
          <TierRow key={tier.guid} onPress={() => open(tier)} tier={tier} />
        ),
      )}
    </>
  );
});
