import { useFocusEffect } from '@react-navigation/native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import {
  createContext,
  type ReactElement,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { OnboardingOverlay } from '@/frame/explainer/OnboardingOverlay';
import type { RouteParams, RouteScreenProps } from '@/frame/navigation/routes';
import { useRefreshOnFocus } from '@/frame/navigation/useRefreshOnFocus';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { type TopbarTab, TopbarTabbar } from '@/kit/topbar/TopbarTabbar';
import { useStores } from '@/models/stores/useStores';
import { UsdTab } from './cash/UsdTab';
import { createTokensTabStore } from './createTokensTabStore';
import { createUsdTabStore } from './createUsdTabStore';
import type { WalletCurrency } from './createWalletStore';
import { CreditsTab } from './credits/CreditsTab';
import { useGetGiftBalance } from './credits/useGetGiftBalance';
import { openSection } from './openSection';
import { TokensTab } from './tokens/TokensTab';

/** Where in the wallet somebody wants to go: a new object each time. */
export const WalletTarget = createContext<RouteParams['Wallet']>(undefined);

interface WalletTab extends TopbarTab<WalletCurrency> {
  content: ReactElement;
}

/** The member's money: a tab for each kind. */
export const WalletScreen = observer(function WalletScreen({
  navigation,
}: RouteScreenProps<'Wallet'>) {
  const { i18n } = serviceLocator;
  const { wallet } = useStores();
  const target = useContext(WalletTarget);
  const [tokensTab] = useState(() => createTokensTabStore(wallet));
  const [usdTab] = useState(createUsdTabStore);

  // Before anything shows: a section that nobody asked for would flash up.
  useLayoutEffect(
    () => openSection(target, { wallet, tokensTab, usdTab }),
    [target, wallet, tokensTab, usdTab],
  );
  useEffect(() => {
    void wallet.loadWallet();
    // What was opened inside the wallet would still cover it.
    if (target) navigation.popTo('Wallet');
  }, [target, navigation, wallet]);

  const { rewardsSelectedDate, earningsSelectedDate } = tokensTab;
  useFocusEffect(
    useCallback(() => {
      void tokensTab.loadRewards(rewardsSelectedDate);
      void tokensTab.loadLiquidityPositions();
      void tokensTab.loadEarnings(earningsSelectedDate);
    }, [tokensTab, rewardsSelectedDate, earningsSelectedDate]),
  );

  // Something may have been paid, or an account opened, on another screen.
  useRefreshOnFocus(() => wallet.loadWallet());

  useEffect(
    () =>
      reaction(
        () => [wallet.currency, tokensTab.option, usdTab.option].join(),
        () => {
          // What the section lists is as new as its opening, and the sums have to agree with it.
          void wallet.loadWallet();
          void tokensTab.renewEarnings();
        },
      ),
    [wallet, tokensTab, usdTab],
  );

  const giftBalance = useGetGiftBalance(false);
  const tabs: WalletTab[] = [
    {
      id: 'tokens',
      title: i18n.t('tokens'),
      content: <TokensTab navigation={navigation} store={tokensTab} walletStore={wallet} />,
    },
  ];
  if (!IS_IOS) {
    tabs.push({
      id: 'usd',
      title: i18n.t('wallet.cash'),
      testID: 'WalletScreen:cash',
      content: (
        <UsdTab
          navigation={navigation}
          tokensTabStore={tokensTab}
          usdTabStore={usdTab}
          walletStore={wallet}
        />
      ),
    });
  }
  if (giftBalance) {
    tabs.push({
      id: 'credits',
      title: i18n.t('credits'),
      testID: 'WalletScreen:credits',
      content: <CreditsTab />,
    });
  }
  const isAwaited = wallet.currency === 'credits' && giftBalance === undefined;
  // The tab that was open last may have gone meanwhile.
  const tab = tabs.find(({ id }) => id === wallet.currency) ?? (isAwaited ? undefined : tabs[0]);
  const missing = tab && tab.id !== wallet.currency ? wallet.currency : undefined;
  useEffect(() => {
    // Once it is back, it would take the place of what the member reads by then.
    if (missing === wallet.currency) wallet.setCurrent('tokens');
  }, [missing, wallet]);

  return (
    <Screen safe>
      <ScreenHeader back title={i18n.t('wallet.wallet')} />
      <TopbarTabbar
        current={tab?.id ?? 'credits'}
        onChange={(id) => wallet.setCurrent(id)}
        tabs={tabs}
      />
      {wallet.wallet.loaded ? (
        (tab?.content ?? <CenteredLoading />)
      ) : wallet.failed ? (
        <ErrorLoading message={i18n.t('cantLoad')} tryAgain={() => void wallet.loadWallet()} />
      ) : (
        <CenteredLoading />
      )}
      <OnboardingOverlay disableLinks type="wallet_cash_earnings" />
    </Screen>
  );
});
