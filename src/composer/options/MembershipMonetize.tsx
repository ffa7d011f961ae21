/*
 * Lets the member pick one of their support tiers as the price of the post. A tap in
 * TierManagement is held in local state, and the compose store hears of it when the save button is
 * pressed. Leaving by the back button therefore drops the choice.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { createTierManagementStore } from '@/channels/tiers/createTierManagementStore';
import { TierManagement } from '@/channels/tiers/TierManagement';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { B1, H3 } from '@/kit/typography/texts';
import type { SupportTier } from '@/models/entities/records';

import { useComposeContext } from '../store/ComposeContext';
import { PosterScreen } from './PosterScreen';

/** Keeps the post for those who hold one of the member's own memberships. */
export const MembershipMonetize = observer(function MembershipMonetize() {
  const { i18n, navigation } = serviceLocator;
  const store = useComposeContext();
  // Passed as an initializer, so React calls it on mount and every later render gets the same tier
  // store.
  const [tiers] = useState(createTierManagementStore);
  const [chosen, setChosen] = useState<SupportTier>();
  const current = store?.wire_threshold.support_tier?.urn;
  // A tap wins over the tier saved with the post. The saved one is looked up by urn in the list,
  // so while the list lacks it there is no tier and the save button stays hidden.
  const tier = chosen ?? tiers.support_tiers.find(({ urn }) => urn === current);
  return (
    <PosterScreen
      doneText={i18n.t('save')}
      hideDone={!tier}
      onDone={() => tier && store?.saveMembsershipMonetize(tier)}
      title={i18n.t('monetize.title')}
    >
      <H3 horizontal="L" top="M">
        {i18n.t('monetize.subScreensTitle')}
      </H3>
      <B1 color="secondary" horizontal="L" top="M">
        {i18n.t('monetize.membershipMonetize.description')}
      </B1>
      {tiers.loaded && tiers.support_tiers.length === 0 && (
        <>
          <B1 font="bold" horizontal="L" top="L">
            {i18n.t('monetize.membershipMonetize.noTiers')}
          </B1>
          <B1 color="secondary" horizontal="L" top="XS">
            {i18n.t('monetize.membershipMonetize.tiersDescription')}
          </B1>
        </>
      )}
      <TierManagement
        navigation={navigation}
        onSelect={setChosen}
        selectedTier={tier}
        store={tiers}
      />
    </PosterScreen>
  );
});
