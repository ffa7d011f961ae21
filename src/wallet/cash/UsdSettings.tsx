/*
 * Shows the button that connects a bank and, for a member with an account, the way out of the
 * program. Leaving runs from the menu item through a question to the member, then to the wallet
 * store, whose cash address decides what is shown here. A successful leave also mounts the connect
 * button afresh, while a failed one ends in a toast for the member who asked.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { StripeConnectButton } from '@/boosts/payouts/StripeConnectButton';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useBusyTap } from '@/kit/buttons/useBusyTap';
import { Column } from '@/kit/layout/Column';
import { MenuItem } from '@/kit/menus/MenuItem';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { B1, H4 } from '@/kit/typography/texts';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { askMember } from '@/network/sessions/askMember';
import type { WalletStore } from '../createWalletStore';

/** Where the member's dollars go, and the way out of earning any. */
export const UsdSettings = observer(function UsdSettings({
  walletStore,
}: {
  walletStore: WalletStore;
}) {
  const { i18n } = serviceLocator;
  const hasAccount = Boolean(walletStore.wallet.cash.address);
  // Serves as the key of the column around StripeConnectButton. Going from 0 to 1 after a
  // successful leave throws away the state the button held for the old account; a key tied to
  // hasAccount would also reset it while an account is being created.
  const [timesLeft, setTimesLeft] = useState(0);

  const { isBusy: isLeaving, press: leave } = useBusyTap(async () => {
    // Has to start before the await, so that the check afterwards refers to the member who
    // confirmed. If somebody else has signed in meanwhile, a failure is not reported to them.
    const isSameAccount = new LoadGuard().start();
    if (await walletStore.leaveMonetization()) setTimesLeft((times) => times + 1);
    else if (isSameAccount()) showNotification(i18n.t('errorMessage'), 'danger');
  });
  // Nothing is sent until the second button is pressed. That handler starts leave without waiting
  // for it, and isLeaving then disables the menu item until the request has ended.
  const askAndLeave = () =>
    askMember(i18n.t('wallet.usd.leaveButton'), i18n.t('wallet.usd.confirmLeave'), [
      { text: i18n.t('no'), style: 'cancel' },
      { text: i18n.t('wallet.usd.sure'), onPress: () => void leave() },
    ]);

  return (
    <>
      <Column horizontal="L" top="XL">
        <H4>{i18n.t('wallet.usd.bankInfo')}</H4>
        {walletStore.stripeDetails.loaded && !hasAccount && (
          <B1 color="secondary" top="S">
            {i18n.t('wallet.usd.bankInfoDescription')}
          </B1>
        )}
      </Column>
      {/* Stays the same while an account is created, since it waits for the member to come back. */}
      <Column key={timesLeft} bottom="XL2" top={hasAccount ? 'XL' : 'XXL'}>
        <StripeConnectButton />
      </Column>
      {hasAccount && (
        <>
          <Column bottom="L" horizontal="L">
            <H4>{i18n.t('wallet.usd.leave')}</H4>
            <B1 color="secondary" top="S">
              {i18n.t('wallet.usd.leaveDescription')}
            </B1>
          </Column>
          <MenuItem
            aria-busy={isLeaving}
            disabled={isLeaving}
            icon={isLeaving ? <ActivityIndicator /> : undefined}
            onPress={askAndLeave}
            title={i18n.t('wallet.usd.leaveButton')}
          />
        </>
      )}
    </>
  );
});
