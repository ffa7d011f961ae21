/*
 * Shows the member's balance as a whole, off the chain and on it, then the balance chart and,
 * where ONCHAIN_ENABLED is set, a way to the withdrawal screen. All the numbers come from the
 * wallet store, which has to be loaded elsewhere: nothing here asks for them. Only the chart makes
 * a request of its own, for the timespan the store holds.
 */
import { observer } from 'mobx-react-lite';

import { ONCHAIN_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { MenuSubtitle } from '@/kit/menus/MenuSubtitle';
import { B1, B2 } from '@/kit/typography/texts';
import type { WalletStore } from '../../createWalletStore';
import { toPlainText } from '../../shared/toPlainText';
import { TokenBalanceChart } from './TokenBalanceChart';

// Many digits take a line of their own rather than run into the next balance.
const styles = themedStyleSheet({ balances: [{ flexWrap: 'wrap', columnGap: 16, rowGap: 8 }] });

interface TokensBalanceProps {
  walletStore: WalletStore;
  navigation: AppNavigation;
}

/** Where the tokens are, and how their number went on. */
export const TokensBalance = observer(function TokensBalance({
  walletStore,
  navigation,
}: TokensBalanceProps) {
  const { i18n } = serviceLocator;
  // Taken from the store within the observer, so a change to any of them renders again; chart is
  // the timespan handed to TokenBalanceChart.
  const { balance, chart, wallet } = walletStore;
  // The titles also serve as React keys below, so no two of them may be the same in any language.
  const balances = [
    { title: i18n.t('wallet.walletBalance'), tokens: balance },
    { title: i18n.t('blockchain.offchain'), tokens: wallet.offchain.balance },
    { title: i18n.t('blockchain.onchain'), tokens: wallet.onchain.balance },
  ];
  return (
    <>
      <Row align="centerBetween" containerStyle={styles.balances} horizontal="L" top="L">
        {balances.map(({ title, tokens }) => (
          <Column key={title}>
            <B2 color="secondary">{title}</B2>
            <B1 font="medium">{toPlainText(tokens)}</B1>
          </Column>
        ))}
      </Row>
      <TokenBalanceChart timespan={chart} />
      <MenuSubtitle>{i18n.t('wallet.walletActions')}</MenuSubtitle>
      {ONCHAIN_ENABLED && (
        <MenuItem
          onPress={() => navigation.navigate('WalletWithdrawal')}
          title={i18n.t('wallet.transferToOnchain')}
        />
      )}
    </>
  );
});
