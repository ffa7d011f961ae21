/*
 * Shows the screens of a signed-in member as one stack, with the tabs as its first route and the
 * others laid over them. AppStack observes the session and renders nothing while accounts are
 * switched; otherwise AppNavigator passes the table from getRoutes to ScreenStack. The keys of
 * that table are the route names that links and openScreen dispatch, so renaming one breaks the
 * links that lead to it.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { observer } from 'mobx-react-lite';

import { IS_IPAD } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { channelRouteId } from './channelRouteId';
import { useAppIsOpen } from './readiness';
import { ScreenStack, type StackRoutes } from './ScreenStack';
import { NO_HEADER } from './stackOptions';
import { TabsScreen } from './tabs/TabsScreen';

/** The app of a signed-in member: the tabs, and the screens that cover them. */
export const AppStack = observer(function AppStack() {
  // The screens of two accounts never show at once.
  return serviceLocator.session.switchingAccount ? null : <AppNavigator />;
});

/**
 * A component of its own, so that the hook runs only while the stack is mounted and not during a
 * switch of accounts.
 */
function AppNavigator() {
  useAppIsOpen();
  return <ScreenStack headerShown routes={getRoutes()} />;
}

/**
 * For screens that go without the header which `headerShown` turns on for the stack.
 */
const bare = { options: NO_HEADER };

/**
 * Called on each render instead of once at load, because titles and colours are read from the
 * services.
 */
function getRoutes(): StackRoutes {
  const { i18n, styles } = serviceLocator;
  const plainHeader: NativeStackNavigationOptions = {
    headerStyle: { backgroundColor: styles.getColor('PrimaryBackground') },
    headerShadowVisible: false,
  };
  // openScreen reaches a section by navigating to `App` with the screen `Tabs`, so this key must
  // match the name used there.
  return {
    Tabs: { screen: IS_IPAD ? 'TabletDrawer' : TabsScreen, options: NO_HEADER, hasSheets: true },
    YoutubePlayer: {
      // An empty title falls back to the fixed one as well, not only a missing one.
      options: ({ route }) => ({ title: route.params?.title || 'Youtube' }),
    },
    More: {
      options: { ...NO_HEADER, gestureEnabled: true, animation: 'slide_from_right' },
    },
    GifCardClaim: bare,
    WebView: {},
    PortraitViewerScreen: {
      options: { ...NO_HEADER, animation: 'fade_from_bottom' },
      hasSheets: true,
    },
    ChatStack: bare,
    ChatNew: bare,
    Update: bare,
    Notifications: { screen: 'NotificationsScreen' },
    Channel: { ...bare, getId: channelRouteId, hasSheets: true },
    Interactions: bare,
    DiscoverySearch: bare,
    ChannelEdit: {
      options: {
        headerBackVisible: false,
        animation: 'slide_from_bottom',
        title: i18n.t('channel.editChannel'),
      },
    },
    Activity: { ...bare, hasSheets: true },
    GroupView: bare,
    BlogView: { ...bare, hasSheets: true },
    WireFab: bare,
    TierScreen: { options: { title: 'Tier Management' } },
    ReceiverAddressScreen: {
      options: { ...plainHeader, title: 'Receiver Address' },
    },
    BtcAddressScreen: {
      options: { ...plainHeader, title: i18n.t('wallet.bitcoins.update') },
    },
    BankInfoScreen: {
      options: { ...plainHeader, title: i18n.t('wallet.bank.title') },
    },
    Supervelm: bare,
    BoostConsole: bare,
    SingleBoostConsole: bare,
    BoostSettingsScreen: { options: { title: i18n.t('settings.accountOptions.8') } },
    SupervelmSettingsScreen: bare,
  };
}
