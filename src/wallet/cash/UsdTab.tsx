/*
 * Puts the paid and unpaid amounts on top, a tab bar below them, and under that the content of the
 * chosen section. The choice lives in usdTabStore: the tab bar writes it through setOption, and
 * the new option selects the content at the next render. The button on top opens a popover with
 * the full figures, which reads the same wallet store as the button.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { usePopover } from '@/kit/inputs/Popover';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { Screen } from '@/kit/screens/Screen';
import { TopBarButtonTabBar } from '@/kit/topbar/TopBarButtonTabBar';
import type { ButtonTab } from '@/kit/topbar/TopBarButtonTabBarItem';
import type { TokensTabStore } from '../createTokensTabStore';
import type { UsdSection, UsdTabStore } from '../createUsdTabStore';
import type { WalletStore } from '../createWalletStore';
import { EarningsByMonth } from '../earnings/EarningsByMonth';
import { CashTransactionsList } from './CashTransactionsList';
import { PaidButton } from './PaidButton';
import { PaidInfo } from './PaidInfo';
import { UsdSettings } from './UsdSettings';

/**
 * One entry serves both the tab bar and the area below it, so a tab cannot be added without its
 * content.
 */
interface Section extends ButtonTab<UsdSection> {
  content: ReactElement;
}

interface UsdTabProps {
  walletStore: WalletStore;
  navigation: AppNavigation;
  usdTabStore: UsdTabStore;
  tokensTabStore: TokensTabStore;
}

/** The member's dollars: what was earned, what was paid out, and where it goes. */
export const UsdTab = observer(function UsdTab({
  walletStore,
  navigation,
  usdTabStore,
  tokensTabStore,
}: UsdTabProps) {
  const { i18n, styles } = serviceLocator;
  const figures = usePopover();
  const window = useWindowDimensions();
  // Kept in a ref, so that a new offset does not cause a render and the last one outlasts a change
  // of tab.
  const tabsOffset = useRef(0);
  const { option, setOption } = usdTabStore;

  const showFigures = () => {
    // They may have failed to come with the rest of the wallet.
    if (!walletStore.stripeDetails.loaded) void walletStore.loadStripeAccount();
    // Opens at once, without waiting for the load: PaidInfo shows dashes and fills in by itself
    // when the details arrive.
    figures.open();
  };

  // The elements are created at each render, but just the chosen one is mounted. Leaving a tab
  // therefore drops the local state of its content; the transactions list, for one, closes its
  // store and loads again on return.
  const sections: Section[] = [
    {
      id: 'earnings',
      title: i18n.t('wallet.usd.earnings'),
      content: <EarningsByMonth currencyType="usd" store={tokensTabStore} />,
    },
    {
      id: 'transactions',
      title: i18n.t('wallet.transactions.transactions'),
      content: <CashTransactionsList currency="usd" navigation={navigation} wallet={walletStore} />,
    },
    {
      id: 'settings',
      title: i18n.t('moreScreen.settings'),
      testID: 'UsdTab:settings',
      content: <UsdSettings walletStore={walletStore} />,
    },
  ];
  // Stays undefined if the option matches no section, which leaves the space under the tabs empty.
  const content = sections.find(({ id }) => id === option)?.content;
  // A list scrolls by itself.
  const isList = option === 'transactions';

  // The screen scrolls for earnings and settings but not for transactions, as a list inside a
  // scroll view of the same direction loses its windowing. The anchor is not collapsable because
  // Android may otherwise drop a plain View from the native tree, and the popover would have
  // nothing to measure. The popover is 20 narrower than the window.
  return (
    <Screen scroll={!isList}>
      <Column flex top="XL">
        <Row bottom="XXL" horizontal="M">
          <View ref={figures.anchor} collapsable={false}>
            <PaidButton onPress={showFigures} walletStore={walletStore} />
          </View>
        </Row>
        <TopBarButtonTabBar
          current={option}
          offset={tabsOffset}
          onChange={setOption}
          tabs={sections}
        />
        {isList ? content : <Column bottom="XXL">{content}</Column>}
      </Column>
      {figures.render({
        backgroundColor: styles.getColor('SecondaryBackground'),
        children: <PaidInfo walletStore={walletStore} />,
        height: 250,
        width: window.width - 20,
      })}
    </Screen>
  );
});
