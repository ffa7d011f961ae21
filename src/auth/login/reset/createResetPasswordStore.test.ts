/*
 * Drives the reset store against a sandbox in the server's place, which records requests and can
 * be told to refuse a call or to lose its answer. The tests judge by the toasts, the recorded
 * requests, the sandbox's members and the session that is left afterwards.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { confirm } from '@/kit/sheets/Confirm';
import { collectToasts } from '../../../../testing/collectToasts';
import { openSandbox } from '../../../../testing/openSandbox';
import { screens, signIn } from '../../../../testing/signIn';
import { createResetPasswordStore } from './createResetPasswordStore';

// Consent is the default, so only the test about refusing has to say otherwise.
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: jest.fn(async () => true) }));

const REQUEST = 'api/v1/forgotpassword/request';
const RESET = 'api/v1/forgotpassword/reset';

const toasts = collectToasts();
const close = jest.fn();
const sandbox = openSandbox();

beforeEach(() => {
  // Forgets the calls but keeps the implementations: `confirm` goes on answering true.
  jest.clearAllMocks();
  // The fault for too many mails has no `times`, so it must not be left for the next test.
  sandbox.faults.clear();
});

const countOf = (wanted: string) => sandbox.requests.filter(({ path }) => path === wanted).length;

test('a new password is set at once after the mail, and signs in', async () => {
  const store = createResetPasswordStore(close);
  // Kept as typed; the @ and the blank are taken off only when the mail is sent.
  store.setUsername('@ada ');
  await store.sendEmail();
  expect(store.currentStep).toBe('emailSended');
  // Too early: the store shows its notice and sends nothing, so the count stays at 1.
  await store.sendEmail();
  expect(countOf(REQUEST)).toBe(1);
  expect(toasts).toEqual([expect.stringContaining('wait 10 seconds')]);
  // The wait is 10 000 ms and must be exceeded, so 10 001 is the first whole value that passes.
  // The clock is put back before the reset and its sign-in.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(store.sent + 10_001);
  await store.sendEmail();
  clock.mockRestore();
  expect(countOf(REQUEST)).toBe(2);

  // The wait is between mails only: `resetPassword` does not look at `sent`.
  store.navToInputPassword('ada', '123456');
  store.setPassword('Changed1!');
  expect(await store.resetPassword()).toBe(true);
  expect(sandbox.state.members.lookUp('ada')?.password).toBe('Changed1!');
  expect(serviceLocator.session.getUser().username).toBe('ada');
});

// The last column counts the requests for a reset: the store itself stops the first two rows,
// while the other two get as far as the server. The weak password differs from the good one just
// by its missing capital.
test.each([
  ['a weak password', '123456', 'changed1!', {}, 'Incorrect password', 0],
  ['a link without a code', '', 'Changed1!', {}, 'Sorry, it looks like there was an error.', 0],
  ['a wrong code', '654321', 'Changed1!', {}, 'Invalid reset code', 1],
  [
    'a reply that says nothing',
    '123456',
    'Changed1!',
    { status: 200, body: { status: '' } },
    'Sorry, it looks',
    1,
  ],
])('%s changes nothing and says so', async (_, code, password, fault, text, requests) => {
  // Compared as a difference, so that requests of earlier tests do not count.
  const before = countOf(RESET);
  if ('status' in fault) sandbox.faults.add({ path: RESET, ...fault });
  const store = createResetPasswordStore(close);
  store.navToInputPassword('linus', code);
  store.setPassword(password);
  expect(await store.resetPassword()).toBe(false);
  expect(countOf(RESET) - before).toBe(requests);
  expect(toasts).toEqual([expect.stringContaining(text)]);
  // The name and the password stay for another try, and the button is free again.
  expect(store).toMatchObject({ username: 'linus', password, sending: false });
});

test('a mail is on its way also if the answer was lost', async () => {
  // The store calls `forgot` once and does not repeat it, so the recovery has to happen beneath
  // it, without a toast.
  sandbox.faults.add({ path: REQUEST, loseAnswer: true, times: 1 });
  const store = createResetPasswordStore(close);
  store.setUsername('ada');
  await store.sendEmail();
  expect(store.currentStep).toBe('emailSended');
  expect(toasts).toEqual([]);
});

test('too many mails close the screen', async () => {
  // Must match the store's `RATE_LIMIT` word for word. With another text the store would report an
  // error and leave the screen open.
  const message = 'You have exceed the rate limit. Please try again later.';
  sandbox.faults.add({ path: REQUEST, status: 429, body: { status: 'error', message } });
  const store = createResetPasswordStore(close);
  store.setUsername('ada');
  await store.sendEmail();
  expect(toasts).toEqual(['Too many attempts. Please try again later.']);
  expect(close).toHaveBeenCalledTimes(1);
});

function reset(username: string, password: string): Promise<boolean> {
  const store = createResetPasswordStore(close);
  store.navToInputPassword(username, '123456');
  store.setPassword(password);
  return store.resetPassword();
}

test('who is signed in goes on with the new password, also if its answer was lost', async () => {
  await signIn('ada');
  sandbox.faults.add({ path: RESET, loseAnswer: true, times: 1 });
  expect(await reset('ada', 'Changed2!')).toBe(true);
  expect(toasts).toEqual([expect.stringContaining('Password changed')]);
  expect(await serviceLocator.api.get('api/v1/settings')).toBeDefined();
  // Signing in again as the same member adds no second session, and nobody is sent to another
  // screen to prove who they are.
  expect(serviceLocator.session).toMatchObject({ sessionsCount: 1, sessionExpired: false });
  expect(screens.navigate).not.toHaveBeenCalled();
});

test('whoever has a second factor is asked for its code once, also if the answer was lost', async () => {
  await signIn('ada');
  // Set after the sign-in, so that `signIn` meets no second factor and the one question comes
  // later.
  sandbox.state.members.lookUp('ada')!.totp = { code: '123456', recovery_code: '' };
  sandbox.faults.add({ path: RESET, loseAnswer: true, times: 1 });
  // Plays the member at the screen that asks, and confirms the first question at once.
  screens.navigate.mockImplementationOnce((_screen, { onConfirm }) => onConfirm('123456'));
  expect(await reset('ada', 'Changed4!')).toBe(true);
  expect(screens.navigate).toHaveBeenCalledTimes(1);
  expect(serviceLocator.session.sessionExpired).toBe(false);
});

// Nobody is signed in here: the rows count on ada's session being there and on linus not being
// stored, or `mayEnter` would not ask. The refusal comes first, because the second row ends as
// linus.
test.each([
  ['changes nothing without consent', false, 'ada'],
  ['leads to their account with it', true, 'linus'],
])('the link of somebody else %s', async (_, consents, expected) => {
  // Read before the reset, to tell a changed password from an untouched one.
  const { password } = sandbox.state.members.lookUp('linus')!;
  jest.mocked(confirm).mockResolvedValueOnce(consents);
  expect(await reset('linus', 'Changed3!')).toBe(consents);
  expect(confirm).toHaveBeenCalledWith(expect.objectContaining({ title: '@linus' }));
  expect(sandbox.state.members.lookUp('linus')?.password !== password).toBe(consents);
  expect(serviceLocator.session.getUser().username).toBe(expected);
});
