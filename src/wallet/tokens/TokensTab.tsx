/*
 * Puts the token screen together: the top bar, a row of tab buttons and the content of the chosen
 * tab. The store's option decides which section shows, and a press on a button goes back to the
 * store through setOption, which makes the observer draw the new section. The on-chain state is
 * asked for here and passed to the top bar, while the sections get the wallet store, the tab store
 * or the navigation as they need them.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useRef } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Column } from '@/kit/layout/Column';
import { Screen } from '@/kit/screens/Screen';
import type { ButtonTab } from '@/kit/topbar/TopBarButtonTabBarItem';
import { TopBarButtonTabBar } from '@/kit/topbar/TopBarButtonTabBar';
import type { TokensTabStore } from '../createTokensTabStore';
import type { WalletStore } from '../createWalletStore';
import { EarningsByMonth } from '../earnings/EarningsByMonth';
import { TokensBalance } from './balance/TokensBalance';
import { ReceiverAddressesMenu } from './ReceiverAddressesMenu';
import { TokensRewards } from './rewards/TokensRewards';
import { TokensTransactionsList } from './TokensTransactionsList';
import { TokenTopBar } from './TokenTopBar';
import { useUniqueOnchain } from './useUniqueOnchain';
import { WithdrawalsList } from './WithdrawalsList';

/**
 * Stands outside the component, so the top bar gets the same function at each render. It just
 * shows a notice; no connection is begun here.
 */
const connectWallet = () => showNotification('Please connect your wallet on the web', 'info');

interface Section extends ButtonTab {
  content: ReactElement;
  /** Is a list, which scrolls by itself. */
  isList?: boolean;
}

interface TokensTabProps {
  walletStore: WalletStore;
  navigation: AppNavigation;
  store: TokensTabStore;
}

/** The member's tokens: how many there are, and what moved them. */
export const TokensTab = observer(function TokensTab({
  walletStore,
  navigation,
  store,
}: TokensTabProps) {
  const { i18n } = serviceLocator;
  const onchain = useUniqueOnchain();
  // A ref, so what is written to it outlives a render without causing another.
  const tabsOffset = useRef(0);

  // Built anew at each render, so the titles come from the current translations. Making an element
  // does not run its component: the sections that are not chosen cost no request and keep no
  // state.
  const sections: Section[] = [
    {
      id: 'rewards',
      title: i18n.t('wallet.rewards', { count: 2 }),
      content: <TokensRewards store={store} />,
    },
    {
      id: 'earnings',
      title: i18n.t('wallet.usd.earnings'),
      content: <EarningsByMonth currencyType="tokens" store={store} />,
    },
    {
      id: 'balance',
      title: i18n.t('blockchain.balance'),
      content: <TokensBalance navigation={navigation} walletStore={walletStore} />,
    },
    {
      id: 'transactions',
      title: i18n.t('wallet.transactions.transactions'),
      content: (
        <TokensTransactionsList currency="tokens" navigation={navigation} wallet={walletStore} />
      ),
      isList: true,
    },
    {
      id: 'onchain_transfers',
      title: i18n.t('wallet.withdraw.onchain_transfers'),
      content: <WithdrawalsList />,
      isList: true,
    },
    {
      id: 'settings',
      title: i18n.t('moreScreen.settings'),
      content: <ReceiverAddressesMenu navigation={navigation} walletStore={walletStore} />,
    },
  ];
  // An option that matches no id leaves this undefined; the buttons still show, above an empty
  // column.
  const section = sections.find(({ id }) => id === store.option);

  // A list scrolls by itself, and inside a scrolling screen it would lose its bounded height and
  // with it the recycling of rows. So 'transactions' turns the scrolling of the screen off and
  // stands bare, while 'rewards' scrolls with the screen and gets space below.
  return (
    <Screen scroll={!section?.isList}>
      <Column flex top="XL">
        <TokenTopBar connectWallet={connectWallet} onchain={onchain} walletStore={walletStore} />
        <TopBarButtonTabBar
          current={store.option}
          offset={tabsOffset}
          onChange={store.setOption}
          tabs={sections}
        />
        {section?.isList ? section.content : <Column bottom="XXL">{section?.content}</Column>}
      </Column>
    </Screen>
  );
});
