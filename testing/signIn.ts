import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { SAMPLE_PASSWORD } from '../sandbox/data/members';

/** What the app's screens would have done. */
export const screens = {
  push: jest.fn(),
  navigate: jest.fn(),
  dispatch: jest.fn(),
  goBack: jest.fn(),
  getCurrentState: jest.fn(),
  navigationRef: { getRootState: jest.fn() },
};

/**
 * Lets a member of the sandbox use the app, for tests that import what they test. Those of several runs
 * of the app use `startClient`.
 */
export async function signIn(username = 'ada'): Promise<void> {
  const auth = serviceLocator.resolve('auth');
  const known = serviceLocator.session
    .getSessions()
    .findIndex(({ user }) => user.username === username);
  if (known < 0) await auth.login(username, SAMPLE_PASSWORD);
  else await auth.loginWithIndex(known);
}

serviceLocator.register('navigation', () => screens as never);
serviceLocator.register('referrer', () => ({ get: () => undefined }) as never);
serviceLocator.register('push', () => ({ registerToken() {}, deleteToken() {} }) as never);
serviceLocator.register('storeRating', () => ({ track: jest.fn() }) as never);
