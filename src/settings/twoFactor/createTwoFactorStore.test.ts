import '@/registerServices';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createTwoFactorStore } from './createTwoFactorStore';

const sandbox = sandboxFor('ada');

const totpOfAda = () => sandbox.state.members.lookUp('ada')?.totp;

test('an authenticator app guards the account once a code has proved it, and until another one', async () => {
  const store = createTwoFactorStore();
  await store.load();
  expect(store).toMatchObject({ loaded: true, has2faEnabled: false });

  const onEnabled = jest.fn();
  await store.fetchSecret();
  store.setAppCode('999999');
  await store.submitCode(onEnabled);
  expect(store).toMatchObject({ appCode: '999999', has2faEnabled: false, loading: false });
  expect(onEnabled).not.toHaveBeenCalled();

  store.setAppCode('123456');
  await store.submitCode(onEnabled);
  expect(onEnabled).toHaveBeenCalledTimes(1);
  expect(store.recoveryCode).toBe(totpOfAda()?.recovery_code);

  const onDisabled = jest.fn();
  for (const code of ['999999', '123456']) {
    expect(store.appAuthEnabled).toBe(true);
    store.setAppCode(code);
    await store.disable2fa(SAMPLE_PASSWORD, onDisabled);
  }
  expect(onDisabled).toHaveBeenCalledTimes(1);
  expect([store.has2faEnabled, store.appCode, totpOfAda()]).toEqual([false, '', null]);
});

test('what cannot be read can be read again', async () => {
  const store = createTwoFactorStore();
  sandbox.faults.add({ path: 'api/v1/settings/*', status: 500, times: 1 });
  await store.load();
  expect(store).toMatchObject({ loaded: false, loadError: true });
  await store.load();
  expect(store).toMatchObject({ loaded: true, loadError: false });
});
