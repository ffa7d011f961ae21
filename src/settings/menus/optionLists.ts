/*
 * Builds the rows of the settings submenus from the navigation at hand and the constants of the
 * build. A builder returns its slots in display order: an entry, a heading without an action, or
 * null for what is left out by a constant or because createEntry finds no route. createListEntry
 * runs such a builder beforehand to decide whether the way to that menu is worth showing. Nulls
 * and headings without rows may stay in the result, since MenuList drops them.
 */
import {
  IS_FROM_STORE,
  IS_IOS,
  IS_TENANT,
  MEMBERSHIP_TIERS_ENABLED,
} from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import type { AppNavigation, RouteName, RouteParams } from '@/frame/navigation/routes';
import { createEntry, type MenuOption } from './createEntry';

/** Makes the entries of a settings menu; null stands for one that this build does not have. */
export type OptionListBuilder = (navigation: AppNavigation) => (MenuOption | null)[];

/** The routes that open without parameters. */
type SimpleRoute = {
  /**
   * Maps a route to its own name if its parameters may be undefined and to never otherwise.
   * Indexing by all names then leaves the union of the names that passed.
   */
  [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never;
}[RouteName];

/**
 * Takes the navigation first, so that a builder can list its rows as pairs of translation key and
 * route. The title is translated when the list is built, not on the press.
 */
const opens = (navigation: AppNavigation) => (key: TranslationKey, route: SimpleRoute) =>
  createEntry(navigation, serviceLocator.i18n.t(key), route);

/** The entry of such a menu, unless it has nothing to offer. */
export function createListEntry(
  navigation: AppNavigation,
  title: string,
  route: 'Account' | 'Billing' | 'Other' | 'Security' | 'SettingsNotifications',
  options: OptionListBuilder,
): MenuOption | null {
  // Counting the slots would not do: OtherScreenOptions returns its headings even if no screen can
  // be opened. Only an entry with an action counts, and the list built here is then discarded.
  const hasEntries = options(navigation).some((option) => option?.onPress);
  return hasEntries ? createEntry(navigation, title, route) : null;
}

/**
 * Notifications lead a tenant's member straight to the push settings, as a menu with a single
 * choice would be a detour; elsewhere they open a menu for email and push. That menu's builder is
 * declared further down, which works because this function is not called until the module has
 * loaded.
 */
export const AccountScreenOptions: OptionListBuilder = (navigation) => {
  const option = opens(navigation);
  return [
    option('settings.accountOptions.1', 'SettingsEmail'),
    option('settings.accountOptions.2', 'LanguageScreen'),
    option('settings.accountOptions.3', 'SettingsPassword'),
    IS_TENANT
      ? option('settings.accountOptions.4', 'PushNotificationsSettings')
      : createListEntry(
          navigation,
          serviceLocator.i18n.t('settings.accountOptions.4'),
          'SettingsNotifications',
          NotificationsScreenOptions,
        ),
    IS_IOS || IS_TENANT ? null : option('settings.accountOptions.5', 'NSFWScreen'),
    option('settings.accountOptions.7', 'AutoplaySettingsScreen'),
    option('settings.accountOptions.9', 'VideoSoundSettingsScreen'),
    IS_TENANT ? null : option('settings.accountOptions.8', 'BoostSettingsScreen'),
    option('settings.accountOptions.10', 'UserDataScreen'),
    { title: 'DANGER ZONE' },
    option('settings.deactivate', 'DeactivateChannel'),
    option('settings.otherOptions.c2', 'DeleteChannel'),
  ];
};

export const SecurityScreenOptions: OptionListBuilder = (navigation) => {
  const option = opens(navigation);
  return [
    option('settings.securityOptions.1', 'TwoFactorAuthSettingsScreen'),
    option('settings.securityOptions.2', 'DevicesScreen'),
  ];
};

export const NotificationsScreenOptions: OptionListBuilder = (navigation) => {
  const option = opens(navigation);
  return [
    option('settings.notificationsOptions.email', 'EmailNotificationsSettings'),
    option('settings.notificationsOptions.push', 'PushNotificationsSettings'),
  ];
};

/** What is bought in a store is paid there. */
export const BillingScreenOptions: OptionListBuilder = (navigation) => {
  // In a store build only the last entry is left, and it is enough for createListEntry to keep the
  // menu. Its title is a fixed name, so it goes to createEntry directly instead of through a
  // translation key.
  const option = opens(navigation);
  return [
    IS_FROM_STORE ? null : option('settings.billingOptions.1', 'PaymentMethods'),
    IS_FROM_STORE ? null : option('settings.billingOptions.2', 'RecurringPayments'),
    createEntry(navigation, 'Supervelm', 'SupervelmSettingsScreen'),
  ];
};

/** What has no subject of its own. */
export const OtherScreenOptions: OptionListBuilder = (navigation) => {
  const { i18n, session } = serviceLocator;
  const option = opens(navigation);
  // For a tenant the first half decides and the session is not asked for its user. Elsewhere the
  // member needs the zuro plan.
  const hasRss = IS_TENANT || session.getUser().zuro;
  // Each heading belongs to the slot after it. If hasRss is false, the content migration heading
  // is followed by another heading once nulls are gone, and MenuList removes it.
  return [
    { title: i18n.t('settings.otherOptions.a') },
    option('settings.blockedChannels', 'BlockedChannels'),
    { title: i18n.t('settings.otherOptions.b') },
    MEMBERSHIP_TIERS_ENABLED ? option('settings.otherOptions.b1', 'TierManagementScreen') : null,
    { title: i18n.t('settings.otherOptions.contentMigration') },
    hasRss ? option('settings.rssSync', 'RssScreen') : null,
    { title: i18n.t('settings.otherOptions.f') },
    option('settings.networkOptions.1', 'DataSaverScreen'),
    { title: i18n.t('settings.otherOptions.d') },
    option('settings.otherOptions.d1', 'AppInfo'),
  ];
};
