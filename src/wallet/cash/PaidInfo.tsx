/*
 * Lists three dollar figures from the wallet's stripeDetails: unpaid, paid out, and both together.
 * They share one formatter and so turn from dashes into amounts at the same moment, once the
 * details are loaded.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { WalletStore } from '../createWalletStore';
import { PanelFigure } from '../shared/PanelFigure';
import { toDollars } from './toDollars';

/** What the member has earned in dollars, and how much of it was paid out. */
export const PaidInfo = observer(function PaidInfo({ walletStore }: { walletStore: WalletStore }) {
  const { i18n } = serviceLocator;
  const {
    loaded,
    pendingBalanceSplit: unpaid,
    totalPaidOutSplit: paid,
  } = walletStore.stripeDetails;
  const write = (...amounts: number[]) => (loaded ? `$${toDollars(...amounts)}` : '–');
  return (
    <ScrollView>
      <PanelFigure caption={i18n.t('wallet.unpaidEarnings')}>{write(unpaid)}</PanelFigure>
      <PanelFigure caption={i18n.t('wallet.totalPaidout')} hasLine>
        {write(paid)}
      </PanelFigure>
      <PanelFigure caption={i18n.t('wallet.alltime')}>{write(unpaid, paid)}</PanelFigure>
    </ScrollView>
  );
});
