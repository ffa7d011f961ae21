/*
 * Lists the ways to earn as a card of sections, whose entries lead to other screens or open the
 * pool widget on top. Build constants decide which entries appear. The first two sections each
 * have an entry that depends on no constant, so their headings never stand alone, while the third
 * vanishes together with its heading. Only the widget's visibility is kept as state; everything
 * else is navigation.
 */
import { useState } from 'react';

import {
  GOOGLE_PLAY_STORE,
  LIQUIDITY_ENABLED,
  ONCHAIN_ENABLED,
  PRO_ZURO_SUBSCRIPTION_ENABLED,
  TENANT,
} from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { H3 } from '@/kit/typography/texts';
import withdrawalbg from '../../../assets/images/withdrawalbg.svg';
import { EarnItem } from './EarnItem';
import { ModalScreen } from './ModalScreen';
import { UniswapWidget } from './UniswapWidget';

/**
 * Screens nested in More under App, which openInMenu reaches through popTo. The remaining entries
 * name their screen directly with navigate.
 */
type InMenu = 'AffiliateProgram' | 'Analytics' | 'Wallet';

/** The ways to earn something on the network. */
export default function EarnModal({ navigation }: RouteScreenProps<'EarnModal'>) {
  const { config, i18n } = serviceLocator;
  // Only the liquidity entry can set this to true, so without LIQUIDITY_ENABLED the widget is
  // rendered but never becomes visible.
  const [showUniswapWidget, setShowUniswapWidget] = useState(false);
  // Serves the entry and the widget's close button alike: the entry is pressed while the widget is
  // hidden, the button while it is shown.
  const toggleUniswapWidget = () => setShowUniswapWidget(!showUniswapWidget);
  /** The card closes, and the menu stays below the screen to go back to. */
  const openInMenu = (screen: InMenu) => () =>
    navigation.popTo('App', { screen: 'More', params: { screen, initial: false } });
  // Returns a handler, like openInMenu, so that calling it in the markup does not navigate during
  // rendering. The flag travels to UpgradeScreen as a parameter, which lets both plans share one
  // screen.
  const upgrade = (pro: boolean) => () => navigation.navigate('UpgradeScreen', { pro });

  // The widget stands beside the card and not inside it, so it is no part of the scrolled content.
  // Settings may be absent, or lack a blockchain or token; the optional chain and its fallback
  // keep tokenAddress a string in each of these cases.
  return (
    <>
      <ModalScreen
        source={withdrawalbg}
        testID="EarnModal"
        title={i18n.t('earnScreen.title', { TENANT })}
      >
        <SectionTitle>{i18n.t('earnScreen.increase')}</SectionTitle>
        {LIQUIDITY_ENABLED && (
          <EarnItem
            icon="zuro-circle-outline"
            onPress={toggleUniswapWidget}
            title={i18n.t('earnScreen.pool.title')}
          />
        )}
        <EarnItem
          icon="zuro-box"
          onPress={() => navigation.navigate('Compose', { mode: 'text' })}
          title={i18n.t('earnScreen.create.title')}
        />
        <EarnItem
          icon="group"
          onPress={openInMenu('AffiliateProgram')}
          title={i18n.t('earnScreen.refer.title')}
        />
        {ONCHAIN_ENABLED && (
          <EarnItem
            icon="swap-horizontal"
            onPress={() => navigation.navigate('WalletWithdrawal')}
            title={i18n.t('earnScreen.transfer.title')}
          />
        )}

        <SectionTitle>{i18n.t('earnScreen.resources.title')}</SectionTitle>
        {!GOOGLE_PLAY_STORE && (
          <EarnItem
            onPress={openInMenu('Wallet')}
            title={i18n.t('earnScreen.resources.earnings')}
          />
        )}
        <EarnItem
          onPress={openInMenu('Analytics')}
          title={i18n.t('earnScreen.resources.analytics')}
        />

        {PRO_ZURO_SUBSCRIPTION_ENABLED && (
          <>
            <SectionTitle>{i18n.t('earnScreen.unlock.title')}</SectionTitle>
            <EarnItem onPress={upgrade(false)} title={i18n.t('earnScreen.unlock.velmsZuro')} />
            <EarnItem onPress={upgrade(true)} title={i18n.t('earnScreen.unlock.pro')} />
          </>
        )}
      </ModalScreen>
      <UniswapWidget
        action="add"
        isVisible={showUniswapWidget}
        onCloseButtonPress={toggleUniswapWidget}
        tokenAddress={config.getSettings()?.blockchain?.token?.address ?? ''}
      />
    </>
  );
}

/**
 * Defined below its user, which works because EarnModal reads it only when it renders, after the
 * module has been evaluated. The header role lets screen readers announce these titles as
 * headings.
 */
const SectionTitle = ({ children }: { children: string }) => (
  <H3 accessibilityRole="header" bottom="S" horizontal="XL" style={{ fontSize: 21 }} top="XL">
    {children}
  </H3>
);
