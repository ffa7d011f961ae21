import type * as Locator from '../src/foundation/container/serviceLocator';

const device = jest.requireMock<object>('@/platform/keyValueStore');

/**
 * A run of the app without its screens, against the sandbox at EXPO_PUBLIC_API_URL. A second call is
 * the next run: nothing is left in memory, everything on the device.
 */
export function startClient() {
  jest.resetModules();
  jest.doMock('@/platform/keyValueStore', () => device);

  const locatorPath = '../src/foundation/container/serviceLocator';
  const { serviceLocator } = jest.requireActual<typeof Locator>(locatorPath);
  const { resolve, register } = serviceLocator;
  jest.requireActual('../src/registerServices');

  const navigation = {
    navigate: jest.fn(),
    dispatch: jest.fn(),
    goBack: jest.fn(),
    getCurrentState: jest.fn(),
  };
  const analytics = { onNavigatorStateChange: jest.fn(), setUserId: jest.fn() };
  const push = { registerToken: jest.fn(), deleteToken: jest.fn() };
  register('navigation', () => navigation as never);
  register('analytics', () => analytics as never);
  register('push', () => push as never);

  return {
    session: resolve('session'),
    auth: resolve('auth'),
    api: resolve('api'),
    storages: resolve('storages'),
    serviceLocator,
    navigation,
    analytics,
    push,
  };
}
