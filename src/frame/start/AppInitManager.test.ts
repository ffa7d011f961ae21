/*
 * Runs AppInitManager against a sandbox server and checks what it does at a start, a change of
 * account and an opened link. Each start gets a new client and manager, while the sandbox is
 * shared by the whole run, so what one test signs in or requests can show in the next. Push calls
 * are recorded by name, which turns the order of sign-in and sign-out work into a plain list to
 * compare.
 */
import { waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';
import type { Linking as SystemLinking } from 'react-native';

import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';
import type * as Scripts from '@/platform/scriptUpdates';
import type * as Start from './AppInitManager';

const mockHideSplash = jest.fn();
jest.mock('@/platform/alert');
jest.mock('expo-updates', () => ({ reloadAsync: async () => {} }));
// Jest lifts this above the constant, so the mock is looked up only when the splash screen is
// hidden.
jest.mock('@/platform/splashScreen', () => ({ hideSplash: () => mockHideSplash() }));

const sandbox = openSandbox();

type Key = Parameters<ReturnType<typeof startClient>['serviceLocator']['register']>[0];

/**
 * Their factories throw when resolved, not when registered, so each failure arises inside the step
 * that needs the service.
 */
const HELPERS: Key[] = [
  'socket',
  'blockList',
  'inFeedNotices',
  'videoPlayer',
  'openURL',
  'storeRating',
  'boostedContent',
  'portraitBoostedContent',
  'deepLinks',
  'translation',
];

/** A start of the app. The services that are of no use here fail, which must not be felt. */
function start() {
  mockHideSplash.mockClear();
  const client = startClient();
  const { register } = client.serviceLocator;
  for (const key of HELPERS) {
    register(key, () => {
      throw new Error(`no ${key}`);
    });
  }
  const calls: string[] = [];
  // Any method of this push service exists, records its name when called and returns undefined.
  const push = new Proxy({}, { get: (_, name) => () => void calls.push(String(name)) });
  register('push', () => push as never);
  // The import at the top is of types only. The code itself is loaded here, once startClient has
  // run.
  const { AppInitManager } = jest.requireActual<typeof Start>('./AppInitManager');
  return { ...client, manager: new AppInitManager(), calls, register };
}

/**
 * Longer than the 100 ms an incoming link waits, but shorter than the 300 ms of the launch link,
 * for which the tests below wait 500.
 */
const settle = () => delay(150);

/** Starts the app up to its first screen and what follows it. */
async function startUp(change: (client: ReturnType<typeof start>) => void = () => {}) {
  const client = start();
  change(client);
  // Awaiting this would never end: it waits for the navigator, which is reported ready only two
  // lines on.
  void client.manager.initializeServices();
  await settle();
  client.manager.onNavigatorReady();
  await settle();
  return client;
}

test('whatever fails at the start, somebody can use the app', async () => {
  const first = await startUp();
  expect([first.session.ready, first.session.showAuthNav]).toEqual([true, true]);
  expect(mockHideSplash).toHaveBeenCalled();
  await first.auth.login('ada', SAMPLE_PASSWORD);
  expect(first.calls).toEqual(['registerToken', 'handleInitialNotification']);
  await first.auth.login('mateo', SAMPLE_PASSWORD);
  // The second sign-in registers its token again, but the launch notification is handled once per
  // manager.
  expect(first.calls.filter((call) => call === 'handleInitialNotification')).toHaveLength(1);

  // The member who signed in last is restored. The manager is a new one, so it handles the launch
  // notification again.
  const second = await startUp();
  expect(second.session.getUser().username).toBe('mateo');
  expect(second.calls).toEqual(['registerToken', 'handleInitialNotification']);

  jest.spyOn(console, 'error').mockImplementation();
  const third = await startUp(({ session }) => {
    // restoreSession marks the session as ready before it passes the failure on, so the sign-in
    // screens still appear.
    session.init = () => Promise.reject(new Error('no storage'));
  });
  expect([third.session.ready, third.session.showAuthNav]).toEqual([true, true]);
});

test('the splash screen stays until what is drawn with the navigators can be seen', async () => {
  const { manager } = start();
  manager.onNavigatorReady();
  // This lets promises go on but no timers, and the splash screen is hidden by a timer of 0 ms.
  // The longest-splash timer plays no part, as initializeServices is not called.
  await Promise.resolve();
  expect(mockHideSplash).not.toHaveBeenCalled();
  await delay(0);
  expect(mockHideSplash).toHaveBeenCalledTimes(1);
});

test('one account is done with before the next one begins', async () => {
  const { auth, calls } = await startUp();
  // Emptied in place, because the push service keeps writing to this very array.
  calls.length = 0;
  await auth.loginWithIndex(0);
  // The old account's sign-out work comes first. handleInitialNotification is missing because the
  // start has already used it up.
  expect(calls).toEqual(['setBadgeCount', 'clearNotifications', 'registerToken']);
});

test('whoever signs out before the app had an idle moment leaves nothing behind', async () => {
  // An idle callback that never comes holds back the later steps, among them the one that listens
  // for sign-ins. The sign-out listener is added before those steps, so its two calls are the only
  // ones.
  globalThis.requestIdleCallback = () => 0;
  const { auth, calls } = await startUp();
  Reflect.deleteProperty(globalThis, 'requestIdleCallback');
  await auth.loginWithIndex(1);
  expect(calls).toEqual(['setBadgeCount', 'clearNotifications']);
});

test('boosts are asked for once the next account has taken over', async () => {
  const { auth, register, session } = await startUp();
  const wasSwitching: boolean[] = [];
  const load = () => void wasSwitching.push(session.switchingAccount);
  // Replaces the factory that throws, after the start has already met it. Only the load for the
  // next account is therefore recorded.
  register('boostedContent', () => ({ load, clear() {} }) as never);
  await auth.loginWithIndex(0);
  await settle();
  expect(wasSwitching).toEqual([false]);
});

test('nothing is asked of the server before the first screen that it can do without', async () => {
  // What the runs before have asked for.
  await settle();
  // The list is shared by all starts, so it is emptied once the stragglers are in.
  sandbox.requests.length = 0;
  const { manager } = start();
  void manager.initializeServices();
  await settle();
  expect(sandbox.requests.map(({ path }) => path)).toEqual([]);

  manager.onNavigatorReady();
  await waitFor(() =>
    expect(sandbox.requests.map(({ path }) => path)).toContain('api/v1/channel/me'),
  );
});

test('a link that comes before there is a screen is followed once, afterwards', async () => {
  const { manager, register } = start();
  const navigate = jest.fn();
  register('deepLinks', () => ({ navigate }) as never);
  void manager.onLink('velmsapp://first');
  void manager.onLink('velmsapp://second');
  // The empty link returns at once. The other two wait for the navigator, and then the first finds
  // that the latest link is no longer its own and gives up.
  void manager.onLink('');
  await settle();
  expect(navigate).not.toHaveBeenCalled();

  manager.onNavigatorReady();
  await settle();
  expect(navigate.mock.calls).toEqual([['velmsapp://second', true]]);
});

/**
 * A manager whose app was opened by a link. The launch link is read when the navigator is ready,
 * so initializeServices is not needed.
 */
function startWithLink() {
  const { manager, register } = start();
  const navigate = jest.fn();
  register('deepLinks', () => ({ navigate }) as never);
  const { Linking } = jest.requireActual<{ Linking: typeof SystemLinking }>('react-native');
  const launchLink = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('velmsapp://first');
  return { launchLink, manager, navigate };
}

// In the first row the second onNavigatorReady finds the launch link it already knows. In the
// second, onLink follows the link after 100 ms and remembers it as the latest, so the launch link,
// compared after 300 ms, counts as done.
test.each([
  ['also when the screens start again', ''],
  ['also when it is reported as one that came later, too', 'velmsapp://first'],
])('the link that has opened the app is followed once, %s', async (_, laterLink) => {
  const { manager, navigate } = startWithLink();
  void manager.onLink(laterLink);
  manager.onNavigatorReady();
  await settle();
  manager.onNavigatorReady();
  await delay(500);
  expect(navigate.mock.calls).toEqual([['velmsapp://first', true]]);
});

test('an app whose scripts have gone on without screens shows them again, and follows another link', async () => {
  const { launchLink, manager, navigate } = startWithLink();
  manager.onNavigatorReady();
  await delay(500);
  launchLink.mockResolvedValue('velmsapp://second');
  mockHideSplash.mockClear();
  // The manager was ready before, yet it hides the splash screen again and compares the launch
  // link anew.
  manager.onNavigatorReady();
  await delay(500);
  expect(mockHideSplash).toHaveBeenCalled();
  expect(navigate.mock.calls).toEqual([
    ['velmsapp://first', true],
    ['velmsapp://second', true],
  ]);
});

test('an app that starts itself again with newer scripts does not go back to its first link', async () => {
  const { restartApp } = jest.requireActual<typeof Scripts>('@/platform/scriptUpdates');
  await restartApp();
  // The restart counts for one start only: the first skips its link (0 calls), the next follows it
  // (1 call).
  for (const calls of [0, 1]) {
    const { manager, navigate } = startWithLink();
    manager.onNavigatorReady();
    await delay(500);
    expect(navigate).toHaveBeenCalledTimes(calls);
  }
});
