import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { B1, H3 } from '@/kit/typography/texts';
import type { SupportTier } from '@/models/entities/records';

import { MembershipChoices } from '../audience/MembershipChoices';
import { useComposeContext } from '../store/ComposeContext';
import { getZuroTier } from '../store/getZuroTier';
import { PosterScreen } from './PosterScreen';

/** Keeps the post for those who hold one of the member's own memberships. */
export const MembershipMonetize = observer(function MembershipMonetize() {
  const { i18n } = serviceLocator;
  const store = useComposeContext();
  const [tier, setTier] = useState<SupportTier>();
  const current = store?.wire_threshold.support_tier?.urn;
  const chosen = tier?.urn ?? (current === getZuroTier() ? undefined : current);
  return (
    <PosterScreen
      doneText={i18n.t('save')}
      hideDone={!chosen}
      onDone={() => tier && store?.saveMembsershipMonetize(tier)}
      title={i18n.t('monetize.title')}
    >
      <H3 horizontal="L" top="M">
        {i18n.t('monetize.subScreensTitle')}
      </H3>
      <B1 color="secondary" horizontal="L" top="M">
        {i18n.t('monetize.membershipMonetize.description')}
      </B1>
      <MembershipChoices chosen={chosen} onChoose={setTier} />
    </PosterScreen>
  );
});
