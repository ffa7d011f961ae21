import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import type { Sandbox } from '../../../sandbox/server';
import { startClient } from '../../../testing/startClient';
import { startSandbox } from '../../../testing/startSandbox';
import type * as Readiness from '../navigation/readiness';
import type * as Start from './AppInitManager';

const mockHideSplash = jest.fn();
jest.mock('@/platform/alert');
jest.mock('@/platform/splashScreen', () => ({ hideSplash: () => mockHideSplash() }));

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

type Key = Parameters<ReturnType<typeof startClient>['serviceLocator']['register']>[0];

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
  const push = new Proxy({}, { get: (_, name) => () => void calls.push(String(name)) });
  register('push', () => push as never);
  const { AppInitManager } = jest.requireActual<typeof Start>('./AppInitManager');
  const { setNavigatorReady } = jest.requireActual<typeof Readiness>('../navigation/readiness');
  return { ...client, manager: new AppInitManager(), calls, register, setNavigatorReady };
}

const settle = () => new Promise((resolve) => setTimeout(resolve, 150));

test('whatever fails at the start, somebody can use the app', async () => {
  const first = start();
  await first.manager.initializeServices();
  expect([first.session.ready, first.session.showAuthNav]).toEqual([true, true]);
  await first.manager.onNavigatorReady();
  expect(mockHideSplash).toHaveBeenCalled();

  await first.auth.login('ada', SAMPLE_PASSWORD);
  expect(first.calls).toEqual(['registerToken', 'handleInitialNotification']);

  const second = start();
  await second.manager.initializeServices();
  expect(second.session.getUser().username).toBe('ada');
  expect(second.calls).toEqual(['registerToken']);
  await second.manager.onNavigatorReady();
  expect(second.calls).toEqual(['registerToken', 'handleInitialNotification']);

  const third = start();
  third.session.init = () => Promise.reject(new Error('no storage'));
  jest.spyOn(console, 'error').mockImplementation();
  await third.manager.initializeServices();
  expect([third.session.ready, third.session.showAuthNav]).toEqual([true, true]);
});

test('one account is done with before the next one begins', async () => {
  const { manager, auth, calls } = start();
  await manager.initializeServices();
  await auth.login('mateo', SAMPLE_PASSWORD);
  calls.length = 0;
  await auth.loginWithIndex(0);
  expect(calls).toEqual(['setBadgeCount', 'clearNotifications', 'registerToken']);
});

test('a link that comes before there is a screen is followed once, afterwards', async () => {
  const { manager, register, setNavigatorReady } = start();
  const navigate = jest.fn();
  register('deepLinks', () => ({ navigate }) as never);
  void manager.onLink('velmsapp://first');
  void manager.onLink('velmsapp://second');
  void manager.onLink('');
  await settle();
  expect(navigate).not.toHaveBeenCalled();

  setNavigatorReady();
  await settle();
  expect(navigate.mock.calls).toEqual([['velmsapp://second', true]]);
});
