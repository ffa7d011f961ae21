/*
 * Tests the validation store without a screen, from a number through its code to the confirmation.
 * The requests recorded by the sandbox show what was sent, and injected faults stand for refusals
 * and lost answers.
 */
import { sandboxFor } from '../../../testing/sandboxFor';
import { createPhoneValidationStore } from './createPhoneValidationStore';

const NUMBER = '+12015550123';

const sandbox = sandboxFor();

/**
 * Filters the requests anew on each call, so it counts those made up to that moment.
 */
const sentTo = (path: string) =>
  sandbox.requests.filter((request) => request.path === `api/v2/blockchain/rewards/${path}`);

test('a number is confirmed with the code that was sent to it', async () => {
  const onConfirm = jest.fn();
  const store = createPhoneValidationStore(onConfirm);

  // Too short to be a number: the store refuses it itself, and no request goes out.
  store.setPhone('+1201');
  await store.joinAction();
  expect(store.error).toBe('Invalid phone number');
  expect(sentTo('verify')).toHaveLength(0);

  store.setPhone(NUMBER);
  // The second call starts before the first has its answer, like a double tap, and must not send
  // another code.
  const taps = [store.joinAction(), store.joinAction()];
  // The old error goes at once, before any answer.
  expect(store.error).toBe('');
  // What is typed while the code is on its way does not change where it went.
  store.setPhone('+12015550199');
  await Promise.all(taps);
  expect(sentTo('verify')).toHaveLength(1);
  // The phone is NUMBER again, not the one ending in 0199, as the code went to NUMBER.
  expect(store).toMatchObject({ haveToConfirm: true, phone: NUMBER });

  // No code has been entered yet.
  await store.confirmAction();
  expect(store.error).toBe('Please enter a code');
  store.setCode('000000');
  await store.confirmAction();
  expect(store).toMatchObject({
    error: 'The confirmation code is wrong',
    code: '000000',
    haveToConfirm: true,
    inProgress: false,
  });
  expect(onConfirm).not.toHaveBeenCalled();

  // The server takes the code once: it can't be sent again for an answer that was lost.
  sandbox.faults.add({
    path: 'api/v2/blockchain/rewards/confirm',
    loseAnswer: true,
    times: 1,
  });
  store.setCode('123456');
  // Two taps and a lost answer together still have to end in a single onConfirm.
  await Promise.all([store.confirmAction(), store.confirmAction()]);
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(store.confirmed).toBe(true);
});

test('a code that came without its secret is sent once more', async () => {
  const store = createPhoneValidationStore(jest.fn());
  // Only the first answer is lost, so a second request gets through and no error is left.
  sandbox.faults.add({ path: 'api/v2/blockchain/rewards/verify', loseAnswer: true, times: 1 });
  store.setPhone(NUMBER);
  await store.joinAction();
  expect(store).toMatchObject({ haveToConfirm: true, error: '' });
});

test('a refused number can be sent again', async () => {
  const store = createPhoneValidationStore(jest.fn());
  sandbox.faults.add({
    path: 'api/v2/blockchain/rewards/verify',
    status: 400,
    body: { status: 'error', message: 'The number is in use' },
    times: 1,
  });
  store.setPhone(NUMBER);
  await store.joinAction();
  expect(store).toMatchObject({ haveToInputNumber: true, error: 'The number is in use' });
  // Sends the same number without typing it again; success also clears the server's message.
  await store.joinAction();
  expect(store).toMatchObject({ haveToConfirm: true, error: '' });
});
