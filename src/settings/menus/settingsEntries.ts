/*
 * Decides which rows the settings screen shows, from the build's constants, the member's plans and
 * the routes that exist. Rows are written as conditions joined by &&, so an unmet one leaves false
 * in the list, and createEntry leaves null; MenuList filters out both. Sections lead to other
 * screens, while the app actions mostly act on the spot, such as changing the theme or logging
 * out.
 */
import {
  AFFILIATES_ENABLED,
  GOOGLE_PLAY_STORE,
  IS_IOS,
  IS_IPAD,
  IS_TENANT,
} from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { tryStorage } from '@/foundation/storages/tryStorage';
import type { AppNavigation } from '@/frame/navigation/routes';
import type { UserModel } from '@/models/entities/UserModel';
import { createEntry } from './createEntry';
import type { MenuListProps } from './MenuList';
import { navigateToHelp } from './navigateToHelp';
import {
  AccountScreenOptions,
  BillingScreenOptions,
  createListEntry,
  OtherScreenOptions,
  SecurityScreenOptions,
} from './optionLists';

type Entries = MenuListProps['options'];

/** The settings by their subjects, and the plans that the member does not have. */
export function getSections(navigation: AppNavigation, user: UserModel): Entries {
  const { i18n } = serviceLocator;
  // Each of the three conditions alone hides the billing menu: iOS, the Play Store or a tenant.
  const isOwnBilling = !IS_IOS && !GOOGLE_PLAY_STORE && !IS_TENANT;
  // Both plan offers open the same route and differ in the pro parameter. A member with zuro but
  // not pro sees only the second, and one with both sees neither.
  return [
    createListEntry(navigation, i18n.t('settings.account'), 'Account', AccountScreenOptions),
    createListEntry(navigation, i18n.t('settings.security'), 'Security', SecurityScreenOptions),
    isOwnBilling &&
      createListEntry(navigation, i18n.t('settings.billing'), 'Billing', BillingScreenOptions),
    !IS_TENANT &&
      !user.zuro &&
      createEntry(navigation, i18n.t('monetize.zuro'), 'UpgradeScreen', { pro: false }),
    !IS_TENANT &&
      !user.pro &&
      createEntry(navigation, i18n.t('monetize.pro'), 'UpgradeScreen', { pro: true }),
    createEntry(navigation, i18n.t('settings.chooseBrowser'), 'ChooseBrowser'),
    !IS_IPAD &&
      AFFILIATES_ENABLED &&
      createEntry(navigation, i18n.t('settings.affiliateProgram'), 'AffiliateProgram'),
    createListEntry(navigation, i18n.t('settings.other'), 'Other', OtherScreenOptions),
    !IS_TENANT && createEntry(navigation, i18n.t('settings.resources'), 'Resources'),
  ];
}

/** What is done at once, to the app as a whole. */
export function getAppActions(navigation: AppNavigation): Entries {
  const { i18n, resolve, styles } = serviceLocator;
  // Theme 1 is the dark one. The title names the theme that a press leads to, not the current one.
  const isDark = styles.theme === 1;
  return [
    !IS_TENANT && {
      title: i18n.t(isDark ? 'settings.enterLight' : 'settings.enterDark'),
      onPress: setDarkMode,
    },
    !IS_TENANT && { title: i18n.t('help'), onPress: navigateToHelp },
    resolve('devMode').isActive && createEntry(navigation, 'Developer Options', 'DevTools'),
    IS_IPAD && createEntry(navigation, 'Switch Accounts', 'MultiUserScreen'),
    {
      title: i18n.t('settings.logout'),
      icon: 'login-variant',
      // The void drops what logout returns, so that the handler itself gives back nothing.
      onPress: () => void resolve('auth').logout(),
    },
  ];
}

/** Changes to the other theme, also for the next start. */
function setDarkMode(): void {
  const { storages, styles } = serviceLocator;
  // Decides by the theme at the time of the press, not by the one the row was rendered with.
  if (styles.theme === 1) styles.setLight();
  else styles.setDark();
  // Stored after the switch, so that the value written is the new theme.
  tryStorage('theme', () => storages.app.set('theme', styles.theme));
}
