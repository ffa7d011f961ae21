/*
 * Builds the stack behind the member's menu from two route tables, one for the settings and one
 * for the features, keyed by screen name. A route's entry may carry its header options, initial
 * params and a way to get its id. The stack begins at Settings on an iPad and at the Drawer
 * elsewhere. Constants of the build decide whether a few of the settings routes exist at all.
 */
import { useRoute } from '@react-navigation/native';

import {
  IS_FROM_STORE,
  IS_IOS,
  IS_IPAD,
  MEMBERSHIP_TIERS_ENABLED,
} from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import { channelRouteId } from '@/frame/navigation/channelRouteId';
import { Part } from '@/frame/navigation/parts';
import { ScreenStack, type StackRoutes } from '@/frame/navigation/ScreenStack';
import { NO_HEADER } from '@/frame/navigation/stackOptions';
import {
  AccountScreenOptions,
  BillingScreenOptions,
  NotificationsScreenOptions,
  type OptionListBuilder,
  OtherScreenOptions,
  SecurityScreenOptions,
} from './menus/optionLists';

/** The member's side of the app: the menu, the settings, and what the menu opens. */
export default function MoreStack() {
  // Of a tablet, which has the player below all its sections.
  const isSection = useRoute().name === 'Settings';
  // The player lies beside the stack and not within a screen, so it stays in place while screens
  // come and go. Where the stack begins depends on the device, but whether the player shows
  // depends on the name of the route that this stack is mounted under.
  return (
    <>
      <ScreenStack
        headerShown
        initialRouteName={IS_IPAD ? 'Settings' : 'Drawer'}
        routes={{ ...getSettingsRoutes(), ...featureRoutes }}
      />
      {!isSection && <Part name="FloatingAudioPlayer" />}
    </>
  );
}

/**
 * The stack asks for headers everywhere, and a route with this entry goes without. Many routes
 * share the object, so one that needs more spreads it into its own, as Channel does.
 */
const bare = { options: NO_HEADER };

/**
 * A function, unlike featureRoutes, because the titles are translated: made at each render, they
 * follow the language in use then, while a constant would keep the one that held when the module
 * was loaded.
 */
function getSettingsRoutes(): StackRoutes {
  const titled = (title: TranslationKey) => ({
    options: { title: serviceLocator.i18n.t(title) },
  });
  // Hands the screen its options as an initial param next to the title, so the five routes made
  // this way differ only in data.
  const optionList = (title: TranslationKey, options: OptionListBuilder) => ({
    ...titled(title),
    initialParams: { options },
  });
  // Where a condition rules a route out, false is spread, which adds no key: on iOS
  // RecurringPayments is absent from the table, not present with an empty entry.
  return {
    Settings: bare,
    Account: optionList('settings.account', AccountScreenOptions),
    Security: optionList('settings.security', SecurityScreenOptions),
    Billing: optionList('settings.billing', BillingScreenOptions),
    SettingsNotifications: optionList('settings.accountOptions.4', NotificationsScreenOptions),
    Other: optionList('settings.other', OtherScreenOptions),
    ChooseBrowser: titled('settings.chooseBrowser'),
    Resources: titled('settings.resources'),
    SettingsEmail: titled('settings.accountOptions.1'),
    SettingsPassword: titled('settings.accountOptions.3'),
    TwoFactorAuthSettingsScreen: titled('settings.securityOptions.1'),
    RecoveryCodesScreen: titled('settings.TFA'),
    VerifyAuthAppScreen: titled('settings.TFA'),
    DisableTFA: titled('settings.TFA'),
    DeactivateChannel: titled('settings.disableChannel'),
    DeleteChannel: titled('settings.deleteChannel'),
    DevicesScreen: titled('settings.securityOptions.2'),
    PushNotificationsSettings: titled('settings.pushNotification'),
    EmailNotificationsSettings: titled('settings.emailNotifications'),
    DataSaverScreen: titled('settings.networkOptions.1'),
    LanguageScreen: titled('settings.accountOptions.2'),
    NSFWScreen: titled('settings.accountOptions.5'),
    AutoplaySettingsScreen: titled('settings.accountOptions.7'),
    VideoSoundSettingsScreen: titled('settings.accountOptions.9'),
    BlockedChannels: titled('settings.blockedChannels'),
    RssScreen: {
      options: { title: serviceLocator.i18n.t('settings.rssSync'), headerTitleAlign: 'center' },
    },
    UserDataScreen: titled('settings.accountOptions.10'),
    ...(!IS_FROM_STORE && {
      PaymentMethods: titled('settings.billingOptions.1'),
    }),
    ...(!IS_IOS && {
      RecurringPayments: titled('settings.billingOptions.2'),
    }),
    Pro: { options: { title: 'Cancel Pro Subscription' } },
    ReportedContent: titled('settings.otherOptions.a1'),
    UpgradeOptionsScreen: { options: { title: 'Upgrade' } },
    AppInfo: {},
    WebView: {},
    BoostSettingsScreen: titled('settings.accountOptions.8'),
    SupervelmSettingsScreen: bare,
    ...(MEMBERSHIP_TIERS_ENABLED && {
      TierManagementScreen: titled('settings.otherOptions.b1'),
    }),
  };
}

/**
 * Made once, since nothing in it is translated. Through getId, React Navigation tells two Channel
 * routes apart by their params, so one channel can open on top of another.
 */
const featureRoutes: StackRoutes = {
  Drawer: bare,
  Wallet: bare,
  Analytics: bare,
  AffiliateProgram: bare,
  GroupsList: bare,
  GroupView: bare,
  GroupsManage: bare,
  Channel: { ...bare, getId: channelRouteId },
  Interactions: bare,
  // Without the `noBottomInset` of the sections: no tabs keep its buttons clear of those of the phone.
  Activity: bare,
  ZuroDiscoveryScreen: bare,
  DiscoverySearch: bare,
  BoostConsole: bare,
  BoostScreenV2: bare,
  SupervelmConsole: bare,
  SupervelmTwitterConnect: bare,
  DownloadedAudioScreen: bare,
};
