/*
 * Runs the store against the sandbox server and compares what it says with the server's own record
 * of the member. The tests cover switching a factor on and off, an account left in the middle of a
 * request, lost answers and settings that cannot be read. Each opens a new store and brings about
 * its failures with faults in the sandbox.
 */
import { waitFor } from '@testing-library/react-native';

import '@/registerServices';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { createTwoFactorStore } from './createTwoFactorStore';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

/**
 * Looks the member up at each call, so an expectation sees the record as it is then.
 */
const ada = () => sandbox.state.members.lookUp('ada')!;

/**
 * A failed load does not reject but shows in loadError, so the tests of failures can open their
 * store this way too.
 */
async function openStore() {
  const store = createTwoFactorStore();
  await store.load();
  return store;
}

test('an authenticator app guards the account once a code has proved it, and until another one', async () => {
  const store = await openStore();
  expect(store).toMatchObject({ loaded: true, has2faEnabled: false });

  const onEnabled = jest.fn();
  await store.fetchSecret();
  store.setAppCode('999999');
  await store.submitCode(onEnabled);
  // The refused code stays in place, and loading has ended, so the member can correct it and send
  // it again.
  expect(store).toMatchObject({ appCode: '999999', has2faEnabled: false, loading: false });
  expect(onEnabled).not.toHaveBeenCalled();

  store.setAppCode('123456');
  // Two submissions at once, as from the header button and the keyboard together, must count as
  // one.
  await Promise.all([store.submitCode(onEnabled), store.submitCode(onEnabled)]);
  expect(onEnabled).toHaveBeenCalledTimes(1);
  expect(store.recoveryCode).toBe(ada().totp?.recovery_code);

  const onDisabled = jest.fn();
  // The wrong code comes first. That it changed nothing is checked at the start of the second
  // pass, before the right code switches the factor off.
  for (const code of ['999999', '123456']) {
    expect(store.appAuthEnabled).toBe(true);
    store.setAppCode(code);
    await store.disable2fa(onDisabled);
  }
  expect(onDisabled).toHaveBeenCalledTimes(1);
  // Success also empties the code, so that a used one does not wait in the input.
  expect([store.has2faEnabled, store.appCode, ada().totp]).toEqual([false, '', null]);
  // One toast comes from the refused submission and one from the refused switching off; the store
  // says nothing about its successes.
  expect(toasts).toEqual(['Invalid code', 'Invalid code']);
});

test('whose account was left while the code was checked is shown the recovery code once they are back', async () => {
  // The order matters: the last to sign in is the one whose settings the store then loads.
  await signIn('hana');
  await signIn('ada');
  const store = await openStore();
  await store.fetchSecret();
  store.setAppCode('123456');
  const onEnabled = jest.fn();
  // Holds the request back long enough for the account to be changed while it is under way.
  sandbox.faults.add({ path: 'api/v3/security/totp/new', method: 'POST', delay: 300, times: 1 });
  const submission = store.submitCode(onEnabled);
  await signIn('hana');
  // By now the server has accepted the code, yet the callback must wait: the recovery code is not
  // to appear in another member's account.
  await waitFor(() => expect(ada().totp).toBeTruthy());
  expect(onEnabled).not.toHaveBeenCalled();
  await signIn('ada');
  await submission;
  expect(onEnabled).toHaveBeenCalledTimes(1);
  expect(store.recoveryCode).toBe(ada().totp?.recovery_code);
  // This test does not switch the factor off through the store, so it takes it from the record
  // itself.
  ada().totp = null;
});

test('a lost answer costs neither the recovery code nor the way out', async () => {
  const store = await openStore();
  const done = jest.fn();
  sandbox.faults.add({ path: 'api/v3/security/totp*', loseAnswer: true, every: 2 });
  await store.fetchSecret();
  store.setAppCode('123456');
  await store.submitCode(done);
  expect(store.recoveryCode).toBe(ada().totp?.recovery_code);

  // Ends the repeated fault of the first half, so that switching off meets just the one lost
  // answer set next.
  sandbox.faults.clear();
  sandbox.faults.add({ path: 'api/v3/security/totp', loseAnswer: true, times: 1 });
  store.setAppCode('123456');
  await store.disable2fa(done);
  expect(store.has2faEnabled).toBe(false);
  // The same mock serves both steps: one call for switching on and one for switching off.
  expect(done).toHaveBeenCalledTimes(2);
  expect(toasts).toEqual([]);
});

test('codes by text message are switched off with the password', async () => {
  // Set before the store is opened, because load is what reads the factors.
  ada().sms = true;
  const store = await openStore();
  const onDisabled = jest.fn();
  // No code is involved here; the password given to unlock decides. The wrong one must leave the
  // factor on, which the second pass checks before it goes on.
  for (const password of ['wrong', SAMPLE_PASSWORD]) {
    expect(store).toMatchObject({ appAuthEnabled: false, smsAuthEnabled: true });
    store.unlock(password);
    await store.disable2fa(onDisabled);
  }
  expect(onDisabled).toHaveBeenCalledTimes(1);
  expect([store.has2faEnabled, ada().sms]).toEqual([false, false]);
});

test('what cannot be read can be read again', async () => {
  // The fault strikes once, so the second load gets a real answer and must also clear loadError.
  sandbox.faults.add({ path: 'api/v1/settings/*', status: 500, times: 1 });
  const store = await openStore();
  expect(store).toMatchObject({ loaded: false, loadError: true });
  await store.load();
  expect(store).toMatchObject({ loaded: true, loadError: false });
});

// Both replies arrive with status 200. One without a channel is taken to mean no second factor,
// but a channel that lacks its factors counts as a failed load, so the account is not shown as
// unguarded on the strength of half an answer.
test.each([
  ['no channel', {}, { loaded: true, has2faEnabled: false }],
  ['a channel without factors', { channel: {} }, { loaded: false, loadError: true }],
])('%s in the reply', async (_, body, state) => {
  sandbox.faults.add({ path: 'api/v1/settings/*', status: 200, body, times: 1 });
  expect(await openStore()).toMatchObject(state);
});
