/*
 * Renders the navigation tree at one menu, presses its rows one after another and compares what
 * each has opened with the MENUS table. It starts at the drawer, or at the settings on an iPad,
 * and goes on to the menus that the pressed rows have led to. The builds differ only by the
 * constants written into the mocked module before rendering. Services such as openURL and auth are
 * doubles, so a press can be observed without real effects. Titles are compared in their order on
 * the screen too.
 */
import {
  NavigationContainer,
  type PartialState,
  type NavigationState,
} from '@react-navigation/native';
import type { ReactTestInstance } from 'react-test-renderer';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from 'mobx';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { deriveBuildConstants } from '@/foundation/config/deriveBuildConstants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type * as LazyScreen from '@/frame/navigation/lazyScreen';
import { RootStack } from '@/frame/navigation/RootStack';
import { UserModel } from '@/models/entities/UserModel';
import '@/registerScreens';
import '@/registerServices';
import { buildRecord, helpCenter, networkHosts, statusPage } from '../../../build.config';
import { PHONE } from '../../../testing/InScreen';

// The copy is a plain object that the test can write to. This reaches code that reads a constant
// when it runs; a value worked out while a module loads stays as it was.
jest.mock('@/foundation/config/constants', () => ({
  ...jest.requireActual('@/foundation/config/constants'),
}));
// The menus are real; of all other screens it is enough that they are there.
jest.mock('@/frame/navigation/lazyScreen', () => {
  // The factory has to fetch the real function itself, since an import of the mocked path would
  // lead back here.
  const { lazyScreen } = jest.requireActual<typeof LazyScreen>('@/frame/navigation/lazyScreen');
  // Each key of MENUS has to be in this list. A menu left out would render nothing, and the search
  // for its buttons would throw.
  const menus = [
    'More',
    'Drawer',
    'Settings',
    'Account',
    'Security',
    'Billing',
    'SettingsNotifications',
    'Other',
    'Resources',
  ];
  return {
    lazyScreen: (name: string, load: LazyScreen.ScreenLoader) =>
      menus.includes(name) ? lazyScreen(name, load) : () => null,
  };
});
jest.mock('@/frame/navigation/parts', () => ({ Part: () => null, registerParts() {} }));

/**
 * The member has neither plan, which is why the table expects both plans in the settings, Upgrade
 * in the drawer and RSS Sync only for a tenant.
 */
const user = UserModel.create({ guid: '1', username: 'ada', name: 'Ada', email_confirmed: true });
const open = jest.fn();
const logout = jest.fn();
/**
 * With deep set to false the values inside are kept as they are and not made observable
 * themselves.
 */
const session = observable(
  { userLoggedIn: true, guid: '1', getUser: () => user, getSessionForGuid() {} },
  {},
  { deep: false },
);
serviceLocator.register('session', () => session as never);
// Logout is pressed like the other rows. The double leaves the menu open, so the row counts as
// opening nothing.
serviceLocator.register('auth', () => ({ logout }) as never);
serviceLocator.register('openURL', () => ({ open }) as never);
serviceLocator.register('analytics', () => ({ onNavigatorStateChange() {} }) as never);
// No downloads means no row for downloaded audio, and the Drawer table has none.
serviceLocator.register('audioPlayer', () => ({ downloadedTracks: {} }) as never);

type BuildName = 'own' | 'store' | 'iphone' | 'ipad' | 'tenant';

/**
 * What is not given falls back in the test: no iOS, no iPad and the app name of the build record.
 */
const BUILDS: Record<
  BuildName,
  { buildNumber: string; isIos?: true; isIpad?: true; name?: string }
> = {
  own: { buildNumber: '1050000000' },
  store: { buildNumber: '1' },
  iphone: { buildNumber: '1', isIos: true },
  ipad: { buildNumber: '1', isIos: true, isIpad: true },
  tenant: { buildNumber: '1', name: 'Gardeners' },
};

/**
 * Names of builds separated by spaces; the test splits them and compares whole names.
 */
const EVERYWHERE = 'own store iphone ipad tenant';
const OWN_NETWORK = 'own store iphone ipad';
const page = (name: string) => `${networkHosts.web}p/${name}`;

/** What each row opens, in which builds it is there. A row that opens nothing does something at once. */
const MENUS: Record<string, [title: string, opens: string, builds: string][]> = {
  Drawer: [
    ['Profile', 'Channel', 'own store iphone'],
    ['@Ada', 'Channel', 'tenant'],
    ['AI', '', 'own store iphone'],
    ['Velms+', 'ZuroDiscoveryScreen', 'own store'],
    ['Audio', 'DiscoverySearch', 'own store iphone'],
    ['Boost', 'BoostConsole', 'own store iphone'],
    ['Supervelm', 'SupervelmConsole', 'own store iphone'],
    ['Wallet', 'Wallet', 'own'],
    ['Affiliate', 'AffiliateProgram', 'own store iphone'],
    ['Upgrade', 'UpgradeScreen', 'own store iphone'],
    ['Settings', 'Settings', 'own store iphone tenant'],
    ['Earning on Velms', 'EarnModal', 'own store iphone'],
    ['Analytics', 'Analytics', 'own store iphone'],
    ['Help', helpCenter, 'own store iphone'],
  ],
  Settings: [
    ['Account', 'Account', EVERYWHERE],
    ['Security', 'Security', EVERYWHERE],
    ['Payments', 'Billing', 'own'],
    ['Velms+', 'UpgradeScreen', OWN_NETWORK],
    ['Velms Pro', 'UpgradeScreen', OWN_NETWORK],
    ['Choose Browser', 'ChooseBrowser', EVERYWHERE],
    ['Affiliate Program', 'AffiliateProgram', 'own store iphone'],
    ['Other', 'Other', EVERYWHERE],
    ['Resources', 'Resources', OWN_NETWORK],
    ['Enter Dark Mode', '', OWN_NETWORK],
    ['Help', helpCenter, OWN_NETWORK],
    ['Switch Accounts', 'MultiUserScreen', 'ipad'],
    ['Logout', '', EVERYWHERE],
  ],
  Account: [
    ['Email Address', 'SettingsEmail', EVERYWHERE],
    ['Display Language', 'LanguageScreen', EVERYWHERE],
    ['Password', 'SettingsPassword', EVERYWHERE],
    ['Notifications', 'SettingsNotifications', OWN_NETWORK],
    ['Notifications', 'PushNotificationsSettings', 'tenant'],
    ['NSFW Content', 'NSFWScreen', 'own store'],
    ['Autoplay Videos', 'AutoplaySettingsScreen', EVERYWHERE],
    ['Background video playback', 'VideoSoundSettingsScreen', EVERYWHERE],
    ['Boosted Content', 'BoostSettingsScreen', OWN_NETWORK],
    ['User Data & Analytics', 'UserDataScreen', EVERYWHERE],
    ['Deactivate Account', 'DeactivateChannel', EVERYWHERE],
    ['Delete Account', 'DeleteChannel', EVERYWHERE],
  ],
  Security: [
    ['Two-factor authentication (2FA)', 'TwoFactorAuthSettingsScreen', EVERYWHERE],
    ['Your Devices', 'DevicesScreen', EVERYWHERE],
  ],
  Billing: [
    ['Payment Methods', 'PaymentMethods', 'own'],
    ['Recurring Payments', 'RecurringPayments', 'own'],
    ['Supervelm', 'SupervelmSettingsScreen', 'own'],
  ],
  SettingsNotifications: [
    ['Email', 'EmailNotificationsSettings', OWN_NETWORK],
    ['Push', 'PushNotificationsSettings', OWN_NETWORK],
  ],
  Other: [
    ['Blocked Channels', 'BlockedChannels', EVERYWHERE],
    ['Memberships', 'TierManagementScreen', OWN_NETWORK],
    ['RSS Sync', 'RssScreen', 'tenant'],
    ['Data Saver', 'DataSaverScreen', EVERYWHERE],
    ['App', 'AppInfo', EVERYWHERE],
  ],
  Resources: [
    ['Bill of Rights', page('billofrights'), OWN_NETWORK],
    ['Terms of Service', page('terms'), OWN_NETWORK],
    ['Privacy Policy', page('privacy'), OWN_NETWORK],
    ['DMCA', page('dmca'), OWN_NETWORK],
    ['Help', helpCenter, OWN_NETWORK],
    ['Contact', page('contact'), OWN_NETWORK],
    ['Status', statusPage, OWN_NETWORK],
  ],
};

const { navigation } = serviceLocator;
/**
 * Empty until the container has a current route.
 */
const currentRoute = () => navigation.navigationRef.getCurrentRoute()?.name ?? '';

/**
 * Nests one navigator state in the next. openAt('App', 'More', 'Settings') gives a route App whose
 * state holds More, whose state holds Settings, the innermost without a state.
 */
const openAt = (...names: string[]): PartialState<NavigationState> => ({
  routes: [{ name: names[0]!, ...(names.length > 1 && { state: openAt(...names.slice(1)) }) }],
});

/** Without its icons, which are letters of a font. */
const readText = ({ children }: ReactTestInstance): string =>
  children
    .map((child) => (typeof child === 'string' ? child : readText(child)))
    .join('')
    .replace(/[^ -~]/gu, '');

/** Presses every row of a menu. Answers what each has opened. */
async function tryRows(menu: string): Promise<[title: string, opens: string][]> {
  // Starting inside the nested navigators matters, as canOpen looks for routes in the parents as
  // well.
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        ref={navigation.navigationRef}
        initialState={openAt('App', 'More', menu)}
      >
        <RootStack />
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  // Lets pending promises settle, such as a screen that is still loading, before the buttons are
  // looked up.
  await act(async () => {});
  const rows: [string, string][] = [];
  // The buttons are collected once, before the first press, so the menu has to stay mounted while
  // other screens open above it.
  for (const row of screen.getAllByRole('button')) {
    // Only the buttons beside the rows have a label of their own.
    if (row.props.accessibilityLabel) continue;
    const title = readText(row);
    // Forgets the address that an earlier row opened; otherwise the first call read below could
    // belong to that row.
    open.mockClear();
    await act(async () => fireEvent.press(row));
    const route = currentRoute();
    // A changed route is the answer itself. On an unchanged one it is the address given to
    // openURL, or an empty text for a row such as Logout that calls neither.
    rows.push([title, route === menu ? (open.mock.calls[0]?.[0] ?? '') : route]);
    // Returns to the menu before the next press, but only if the press has left it; going back
    // otherwise would close the menu.
    if (route !== menu) await act(async () => navigation.goBack());
  }
  // The next menu is rendered into a new container on the same navigation ref, so this one has to
  // go first.
  screen.unmount();
  return rows;
}

test.each(Object.keys(BUILDS) as BuildName[])(
  'in the build "%s" every row leads to a screen',
  async (name) => {
    const { buildNumber, isIos = false, isIpad = false, name: network } = BUILDS[name];
    // Has to come before rendering, since the entries read these constants while they are built.
    Object.assign(
      jest.requireMock('@/foundation/config/constants'),
      deriveBuildConstants({
        record: { ...buildRecord, ...(network && { APP_NAME: network }) },
        hosts: networkHosts,
        buildNumber,
        isIos,
        isIpad,
      }),
    );
    // An earlier build has pressed the theme row and left the app dark, where the title would be
    // the one for light mode.
    serviceLocator.styles.setLight();
    // This list grows during the loop below, and for...of also visits what is added. From Drawer
    // the row Settings adds Settings, which then adds Account, Security and others.
    const menus = [isIpad ? 'Settings' : 'Drawer'];
    for (const menu of menus) {
      const rows = await tryRows(menu);
      const expected = MENUS[menu]!.filter(([, , builds]) => builds.split(' ').includes(name));
      // The menu's name stands first on both sides so that a failure tells which menu it is about.
      expect([menu, ...rows]).toEqual([menu, ...expected.map(([title, opens]) => [title, opens])]);
      // Keeps only targets that are menus of the table and not yet listed, so no menu is walked
      // again and the loop comes to an end.
      menus.push(
        ...rows
          .map(([, opens]) => opens)
          .filter((opens) => opens in MENUS && !menus.includes(opens)),
      );
    }
  },
);
