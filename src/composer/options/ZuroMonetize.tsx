/*
 * Shows one of two screens, depending on whether the current user has zuro. Without it there is an
 * explanation and a button to upgrade; with it there are the terms and a box to agree to them.
 * Saving goes to the compose store and is offered only once the box is checked.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { upgradeToZuro } from '@/frame/navigation/upgradeToZuro';
import { CheckBox } from '@/kit/controls/CheckBox';
import { Column } from '@/kit/layout/Column';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { B1 } from '@/kit/typography/texts';
import { useCurrentUser } from '@/network/sessions/useCurrentUser';

import { ZuroAgreement, ZuroConditions } from '../audience/ZuroTerms';
import { useComposeContext } from '../store/ComposeContext';
import { PosterScreen } from './PosterScreen';

/** Sells the post with the network's own membership, once the member has agreed to the terms. */
export const ZuroMonetize = observer(function ZuroMonetize() {
  const { i18n } = serviceLocator;
  const store = useComposeContext();
  // Not taken from the store: the box starts unchecked each time the screen is mounted, even for a
  // post already saved this way.
  const [isAgreed, setAgreed] = useState(false);

  // The hook is called on every render and no other hook follows the early return, so their order
  // stays the same when the user gains zuro and the terms appear.
  if (!useCurrentUser()?.zuro) {
    return (
      <PosterScreen hideDone title={i18n.t('monetize.title')}>
        <B1 horizontal="L" vertical="M">
          {i18n.t('monetize.zuroMonetize.notZuro')}
        </B1>
        <BottomSheetButton
          action
          onPress={() => void upgradeToZuro()}
          text={i18n.t('monetize.zuroMonetize.upgrade')}
        />
      </PosterScreen>
    );
  }
  // Hiding the button is what makes consent a condition, as onDone does not check isAgreed itself.
  // PosterScreen calls onDone first and then goes back.
  return (
    <PosterScreen
      doneText={i18n.t('save')}
      hideDone={!isAgreed}
      onDone={() => store?.saveZuroMonetize()}
      title={i18n.t('monetize.title')}
    >
      <Column space="L">
        <B1 bottom="M">
          Submit this post to Velms+ Premium Content and earn a share of our revenue based on how it
          performs.
        </B1>
        <CheckBox
          accessibilityLabel={i18n.t('monetize.zuroMonetize.agree')}
          checked={isAgreed}
          onPress={() => setAgreed(!isAgreed)}
          title={<ZuroAgreement />}
        />
        <ZuroConditions />
      </Column>
    </PosterScreen>
  );
});
