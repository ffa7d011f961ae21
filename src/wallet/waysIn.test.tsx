/*
 * Checks that every listed way into the wallet ends on the right tab and section, on a phone and
 * on a tablet. The whole root stack is rendered with real navigation and a signed-in sandbox
 * member, while screens that play no part are replaced by empty ones. Each entry of `WAYS` holds
 * an action and the two tabs it must select; the action runs after the app is rendered, and
 * `expectSelected` then waits for the result.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { createNotificationRouter } from '@/chat/notifications/useNotificationRouter';
import { NotificationModel } from '@/chat/notifications/NotificationModel';
import * as constants from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { setNavigatorReady } from '@/frame/navigation/readiness';
import type * as LazyScreen from '@/frame/navigation/lazyScreen';
import type { AppNavigation } from '@/frame/navigation/routes';
import { RootStack } from '@/frame/navigation/RootStack';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { QueryProvider } from '@/network/queries/QueryProvider';
import '@/registerScreens';
import '@/registerServices';
import { SAMPLE_PASSWORD } from '../../sandbox/data/members';
import { PHONE } from '../../testing/InScreen';
import { openSandbox } from '../../testing/openSandbox';
import { watchAnswers } from '../../testing/watchAnswers';

// Of the screens that do not lead to the wallet it is enough that they are there.
jest.mock('@/frame/navigation/lazyScreen', () => {
  // Jest moves this mock above the imports, so the factory fetches the real module itself instead
  // of using an imported value.
  const { lazyScreen } = jest.requireActual<typeof LazyScreen>('@/frame/navigation/lazyScreen');
  const real = [
    ...['More', 'Drawer', 'TabletDrawer', 'Wallet'],
    ...['AffiliateProgram', 'EarnModal', 'GifCardClaim'],
  ];
  return {
    // The route still exists for a screen that is not listed, but it renders nothing and its
    // loader is never called.
    lazyScreen: (name: string, load: LazyScreen.ScreenLoader) =>
      real.includes(name) ? lazyScreen(name, load) : () => null,
  };
});
jest.mock('@/platform/WebView', () => ({ WebView: () => null }));
jest.mock('@/frame/navigation/parts', () => ({ Part: () => null, registerParts() {} }));
jest.mock('./tokens/TokensTransactionsList', () => ({ TokensTransactionsList: () => null }));
// The last test opens this screen on top of the wallet and needs only its route, not its content.
jest.mock('./credits/CreditTransactionsScreen', () => ({ default: () => null }));

const sandbox = openSandbox();
// Runs once for both devices, so each test starts with the member already signed in.
beforeAll(async () => {
  await serviceLocator.resolve('auth').login('ada', SAMPLE_PASSWORD);
});

const { navigation } = serviceLocator;
const waitForAnswers = watchAnswers();

/**
 * Returns a function, because `WAYS` is filled while the file loads and the link may be followed
 * only once the app is rendered.
 */
const follow = (path: string) => () =>
  act(async () => {
    serviceLocator.resolve('deepLinks').navigate(constants.APP_URI + path);
  });

/**
 * Only the type is given, so the type alone must decide where the notification leads.
 */
const openNotification = (type: string) => () =>
  act(() =>
    createNotificationRouter(
      NotificationModel.create({ type }),
      navigation as unknown as AppNavigation,
    ).navToEntity(),
  );

async function openMenuRow() {
  // The constant is read at the time of the call, after `beforeEach` has set it. A tablet has the
  // entry on screen at once, a phone must open the "More" tab first.
  if (constants.IS_IPAD) return fireEvent.press(screen.getByLabelText('Wallet'));
  act(() => navigation.navigate('More'));
  fireEvent.press(await screen.findByText('Wallet'));
}

async function viewEarnings() {
  if (constants.IS_IPAD) fireEvent.press(screen.getByLabelText('Affiliate Program'));
  else act(() => navigation.navigate('More', { screen: 'AffiliateProgram' }));
  fireEvent.press(await screen.findByText('View earnings'));
}

async function trackEarnings() {
  act(() => navigation.navigate('EarnModal'));
  fireEvent.press(await screen.findByText('Track your earnings'));
}

async function viewGift() {
  const { giftCards, members, now } = sandbox.state;
  // Issues a fresh card on each call, since the test runs once per device and claims the card. Its
  // end lies ahead of the sandbox's own clock, so it has not expired.
  const { claimCode } = giftCards.issue(members.lookUp('hana')!.guid, {
    claimCode: String(giftCards.all().length),
    productId: 'BOOST',
    amount: 5,
    expiresAt: now() + 86_400,
  });
  act(() => navigation.navigate('GifCardClaim', { code: claimCode }));
  // The link to the balances is awaited after the card has been applied.
  fireEvent.press(await screen.findByText('Apply to your account'));
  fireEvent.press(await screen.findByText('view your balances'));
}

/**
 * The last two values are the wallet's tab and the section selected within it. Both are checked,
 * as "Tokens" alone would not tell "Rewards" from "Transactions".
 */
const WAYS: [way: string, open: () => unknown, tab: string, section: string][] = [
  ['the menu', openMenuRow, 'Tokens', 'Rewards'],
  ['the affiliate page', viewEarnings, 'Cash', 'Earnings'],
  ['the ways to earn', trackEarnings, 'Tokens', 'Rewards'],
  ['a claimed gift', viewGift, 'Tokens', 'Rewards'],
  ['the link wallet/cash/settings', follow('wallet/cash/settings'), 'Cash', 'Settings'],
  ['the link wallet/tokens/balance', follow('wallet/tokens/balance'), 'Tokens', 'Balance'],
  ['rewards', openNotification('token_rewards_summary'), 'Tokens', 'Transactions'],
  ['a tip', openNotification('wire_received'), 'Tokens', 'Transactions'],
  ['affiliate', openNotification('affiliate_earnings_deposited'), 'Cash', 'Earnings'],
  ['referrer', openNotification('referrer_affiliate_earnings_deposited'), 'Cash', 'Earnings'],
];

describe.each([
  ['phone', false],
  ['tablet', true],
])('on a %s', (_, isTablet) => {
  beforeEach(async () => {
    // Replaced before rendering, so that the navigators are built for the right device.
    jest.replaceProperty(constants, 'IS_IPAD', isTablet);
    jest.replaceProperty(constants, 'IS_FROM_STORE', false);
    jest.replaceProperty(constants, 'GOOGLE_PLAY_STORE', false);
    render(
      <SafeAreaProvider initialMetrics={PHONE}>
        <StoresProvider>
          <QueryProvider>
            <NavigationContainer ref={navigation.navigationRef} onReady={setNavigatorReady}>
              <RootStack />
            </NavigationContainer>
          </QueryProvider>
        </StoresProvider>
      </SafeAreaProvider>,
    );
    // Lets updates that are already waiting finish before a test acts.
    await act(async () => {});
  });

  const expectSelected = async (...names: string[]) => {
    // Looks for the selected state and not just the name, since a tab that is merely present would
    // prove nothing.
    for (const name of names) await screen.findByRole('tab', { name, selected: true });
    await waitForAnswers();
  };

  test.each(WAYS)('%s', async (_way, open, tab, section) => {
    await open();
    await expectSelected(tab, section);
  });

  test('a link also leads out of what is open in the wallet', async () => {
    await follow('wallet/tokens/balance')();
    await expectSelected('Tokens', 'Balance');
    // Puts another screen over the wallet. The next line makes sure that it is really in front, or
    // the link after it would have nothing to lead out of.
    act(() => navigation.push('CreditTransactions', { guid: '1', expiresAt: 0 }));
    expect(navigation.navigationRef.getCurrentRoute()?.name).toBe('CreditTransactions');
    await follow('wallet/cash/earnings')();
    await expectSelected('Cash', 'Earnings');
    // The selected tabs alone would not show that the wallet is the current route again.
    expect(navigation.navigationRef.getCurrentRoute()?.name).toBe('Wallet');
  });
});
