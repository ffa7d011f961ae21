import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';

import {
  IS_FROM_STORE,
  IS_IOS,
  IS_IPAD,
  MEMBERSHIP_TIERS_ENABLED,
} from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import { channelRouteId } from '@/frame/navigation/channelRouteId';
import { declareRoutes, type RouteTable } from '@/frame/navigation/declareRoutes';
import { Part } from '@/frame/navigation/parts';
import type { RouteParams } from '@/frame/navigation/routes';
import { screenOrEmpty } from '@/frame/navigation/screenOrEmpty';
import type { ScreenName } from '@/frame/navigation/screens';
import { NO_HEADER } from '@/frame/navigation/stackOptions';
import {
  AccountScreenOptions,
  BillingScreenOptions,
  NotificationsScreenOptions,
  type OptionListBuilder,
  SecurityScreenOptions,
} from './menus/optionLists';

type Routes = RouteTable<NativeStackNavigationOptions>;

const Stack = createNativeStackNavigator<RouteParams>();

/** The member's side of the app: the menu, the settings, and what the menu opens. */
export default function MoreStack() {
  return (
    <>
      <Stack.Navigator
        initialRouteName={IS_IPAD ? 'Settings' : 'Drawer'}
        screenOptions={serviceLocator.styles.defaultScreenOptions}
      >
        {declareRoutes(Stack.Screen, { ...getSettingsRoutes(), ...featureRoutes })}
      </Stack.Navigator>
      <Part name="FloatingAudioPlayer" />
    </>
  );
}

const bare = (screen: ScreenName) => ({ screen, options: NO_HEADER });

function getSettingsRoutes(): Routes {
  const titled = (screen: ScreenName, title: TranslationKey) => ({
    screen,
    options: { title: serviceLocator.i18n.t(title) },
  });
  const optionList = (title: TranslationKey, options: OptionListBuilder) => ({
    ...titled('OptionsListScreen', title),
    initialParams: { options },
  });
  return {
    Settings: { screen: screenOrEmpty('SettingsScreen'), options: NO_HEADER },
    Account: optionList('settings.account', AccountScreenOptions),
    Security: optionList('settings.security', SecurityScreenOptions),
    Billing: optionList('settings.billing', BillingScreenOptions),
    SettingsNotifications: optionList('settings.accountOptions.4', NotificationsScreenOptions),
    Other: titled('OtherSettingsScreen', 'settings.other'),
    ChooseBrowser: titled('ChooseBrowserScreen', 'settings.chooseBrowser'),
    Resources: titled('ResourcesScreen', 'settings.resources'),
    SettingsEmail: titled('SettingsEmailScreen', 'settings.accountOptions.1'),
    SettingsPassword: titled('SettingsPasswordScreen', 'settings.accountOptions.3'),
    TwoFactorAuthSettingsScreen: titled(
      'TwoFactorAuthSettingsScreen',
      'settings.securityOptions.1',
    ),
    RecoveryCodesScreen: titled('RecoveryCodesScreen', 'settings.TFA'),
    VerifyAuthAppScreen: titled('VerifyAuthAppScreen', 'settings.TFA'),
    DisableTFA: titled('DisableTFA', 'settings.TFA'),
    DeactivateChannel: titled('DeactivateChannelScreen', 'settings.disableChannel'),
    DeleteChannel: titled('DeleteChannelScreen', 'settings.deleteChannel'),
    DevicesScreen: titled('DeviceScreen', 'settings.securityOptions.2'),
    PushNotificationsSettings: titled('PushNotificationsSettings', 'settings.pushNotification'),
    EmailNotificationsSettings: titled('EmailNotificationsSettings', 'settings.emailNotifications'),
    DataSaverScreen: titled('DataSaverScreen', 'settings.networkOptions.1'),
    LanguageScreen: titled('LanguageScreen', 'settings.accountOptions.2'),
    NSFWScreen: titled('NSFWScreen', 'settings.accountOptions.5'),
    AutoplaySettingsScreen: titled('AutoplaySettingsScreen', 'settings.accountOptions.7'),
    VideoSoundSettingsScreen: titled('VideoSoundSettingsScreen', 'settings.accountOptions.9'),
    BlockedChannels: titled('BlockedChannelsScreen', 'settings.blockedChannels'),
    RssScreen: {
      screen: 'RssScreen',
      options: { title: serviceLocator.i18n.t('settings.rssSync'), headerTitleAlign: 'center' },
    },
    UserDataScreen: titled('UserDataScreen', 'settings.accountOptions.10'),
    ...(!IS_FROM_STORE && {
      PaymentMethods: titled('BillingScreen', 'settings.billingOptions.1'),
    }),
    ...(!IS_IOS && {
      RecurringPayments: titled('RecurringPaymentsScreen', 'settings.billingOptions.2'),
    }),
    AppInfo: 'AppInfoScreen',
    WebView: 'WebViewScreen',
    BoostSettingsScreen: titled('BoostSettingsScreen', 'settings.accountOptions.8'),
    SupervelmSettingsScreen: bare('SupervelmSettingsScreen'),
    ...(MEMBERSHIP_TIERS_ENABLED && {
      TierManagementScreen: {
        ...titled('TierManagementScreen', 'settings.otherOptions.b1'),
        initialParams: { useForSelection: false },
      },
    }),
  };
}

const featureRoutes: Routes = {
  Drawer: { screen: screenOrEmpty('Drawer'), options: NO_HEADER },
  Wallet: bare('WalletStack'),
  Analytics: bare('AnalyticsScreen'),
  AffiliateProgram: bare('AffiliateProgramScreen'),
  GroupsList: bare('GroupsListScreen'),
  GroupView: bare('GroupScreen'),
  GroupsManage: bare('GroupsManageScreen'),
  Channel: { ...bare('ChannelScreen'), getId: channelRouteId },
  Interactions: bare('InteractionsScreen'),
  Activity: { ...bare('ActivityScreen'), initialParams: { noBottomInset: true } },
  ZuroDiscoveryScreen: bare('ZuroDiscoveryScreen'),
  DiscoverySearch: 'DiscoverySearchScreen',
  BoostConsole: bare('BoostConsoleScreen'),
  BoostScreenV2: bare('BoostComposerStack'),
  SupervelmConsole: bare('SupervelmConsoleScreen'),
  SupervelmTwitterConnect: bare('SupervelmTwitterConnectScreen'),
  DownloadedAudioScreen: bare('DownloadedAudioScreen'),
};
