import { serviceLocator } from '@/foundation/container/serviceLocator';
import { UserModel } from '@/models/entities/UserModel';
import { provideUserStore } from '@/network/sessions/userStore';
import '@/registerServices';
import { SAMPLE_PASSWORD } from '../sandbox/data/members';

/** What the app's screens would have done. */
export const screens = { push: jest.fn(), navigate: jest.fn(), getCurrentState: jest.fn() };

/**
 * Signs a sample member in at the sandbox, for tests that import what they test. Those of several runs
 * of the app use `startClient`.
 */
export async function signIn(username = 'ada'): Promise<void> {
  await serviceLocator.resolve('auth').login(username, SAMPLE_PASSWORD);
}

serviceLocator.register('navigation', () => screens as never);
serviceLocator.register('referrer', () => ({ get: () => undefined }));
serviceLocator.register('push', () => ({ registerToken() {} }));
serviceLocator.register('storeRating', () => ({ track: jest.fn() }));

let me = new UserModel();
provideUserStore(() => ({
  get me() {
    return me;
  },
  setUser(record) {
    me = UserModel.create(record);
  },
}));
