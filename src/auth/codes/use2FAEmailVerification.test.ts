/*
 * Checks the confirmation store against a sandbox server, without rendering a screen. Before each
 * test a new member signs in, so no confirmed address carries over from the test before. The tests
 * drive the store by its own methods, mostly verify() for the mail, then setCode() and submit(),
 * and read the outcome from its fields and from the toasts collected.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { addMember } from '../../../testing/addPosts';
import { collectToasts } from '../../../testing/collectToasts';
import { openSandbox } from '../../../testing/openSandbox';
import { screens, signIn } from '../../../testing/signIn';
import { createEmailVerificationStore } from './use2FAEmailVerification';

const CONFIRM = 'api/v3/email/confirm';
const toasts = collectToasts();
const sandbox = openSandbox();

beforeEach(async () => {
  sandbox.faults.clear();
  // The last test freezes the clock. Spying again and restoring gives the real Date.now back,
  // which the wait between two mails is measured with.
  jest.spyOn(Date, 'now').mockRestore();
  await signIn(sandbox.state.members.get(addMember(sandbox.state)).username);
});

test('after a typo the right code is taken without another mail, also if its answer was lost', async () => {
  const store = createEmailVerificationStore();
  await store.verify();
  expect(await store.submit()).toBe(false);
  store.setCode('111111');
  expect(await store.submit()).toBe(false);
  expect(store).toMatchObject({ code: '111111', error: true });
  // The fault hits once, so the request that submit() lets deliver repeat gets its answer.
  sandbox.faults.add({ path: CONFIRM, loseAnswer: true, times: 1 });
  store.setCode('123456');
  expect(await store.submit()).toBe(true);
  expect(store).toMatchObject({ code: '', error: false });
  expect(serviceLocator.session.getUser().email_confirmed).toBe(true);
  expect(screens.navigate).not.toHaveBeenCalledWith('TwoFactorConfirmation', expect.anything());
});

test('a code that is typed before the reply about its mail is there counts', async () => {
  const store = createEmailVerificationStore();
  void store.verify();
  // The mail's request is still under way here. submit() waits for it first, as its reply brings
  // the key that has to go with the code.
  store.setCode('123456');
  expect(await store.submit()).toBe(true);
});

test('without a connection the code stays, and no mail is said to be sent', async () => {
  const store = createEmailVerificationStore();
  await store.verify();
  sandbox.faults.add({ path: CONFIRM, drop: true });
  const connectivity = serviceLocator.resolve('connectivity');
  connectivity.connectionInfo = { type: 'none', isConnected: false };
  store.setCode('123456');
  expect(await store.submit()).toBe(false);
  expect(store).toMatchObject({ code: '123456', error: false });
  expect(toasts).toEqual(['Sorry, it looks like there was an error.']);
  // A failed resend is only logged, so the count of toasts stays at one.
  await store.resender.resend();
  expect(toasts).toHaveLength(1);
});

test('another mail can be had at once, the next after ten seconds', async () => {
  const { resender } = createEmailVerificationStore();
  await resender.resend();
  await resender.resend();
  expect(toasts).toEqual(['Email sent', expect.stringContaining('wait 10 seconds')]);
  // The refused call has not moved codeSentAt, so at least 10,000 ms lie between it and this time,
  // which is just enough.
  const later = Date.now() + 10_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  await resender.resend();
  expect(toasts.at(-1)).toBe('Email sent');
});
