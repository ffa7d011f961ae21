import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { B1 } from '@/kit/typography/texts';
import type { WalletStore } from '../createWalletStore';
import { toPlainText } from '../shared/toPlainText';

const styles = themedStyleSheet({
  caption: ['colorSecondaryText', 'fontL'],
  second: ['borderTop', 'bcolorPrimaryBorder'],
});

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
      <Column horizontal="L" spacingType="padding" vertical="L">
        <MText style={styles.caption}>{i18n.t('blockchain.offchain')}</MText>
        <B1 font="bold">{toPlainText(offchain.balance)}</B1>
      </Column>
      <Column containerStyle={styles.second} horizontal="L" spacingType="padding" vertical="L">
        <MText style={styles.caption}>{i18n.t('blockchain.onchain')}</MText>
        <B1 font="bold">{toPlainText(onchain.balance)}</B1>
      </Column>
    </ScrollView>
  );
});
