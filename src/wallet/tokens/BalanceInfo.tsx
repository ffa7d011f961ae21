/*
 * Shows the offchain and onchain balances of a wallet one above the other, with a line between
 * them. Both are read while rendering inside an observer, so a change of an observable balance
 * draws them again. toPlainText keeps small amounts readable: 1e-7 appears as 0.0000001.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { WalletStore } from '../createWalletStore';
import { PanelFigure } from '../shared/PanelFigure';
import { toPlainText } from '../shared/toPlainText';

/** Where the tokens are. */
export const BalanceInfo = observer(function BalanceInfo({
  walletStore,
}: {
  walletStore: WalletStore;
}) {
  const { i18n } = serviceLocator;
  const { offchain, onchain } = walletStore.wallet;
  return (
    <ScrollView>
      <PanelFigure caption={i18n.t('blockchain.offchain')}>
        {toPlainText(offchain.balance)}
      </PanelFigure>
      <PanelFigure caption={i18n.t('blockchain.onchain')} hasLine>
        {toPlainText(onchain.balance)}
      </PanelFigure>
    </ScrollView>
  );
});
