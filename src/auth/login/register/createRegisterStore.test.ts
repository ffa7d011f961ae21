/*
 * Drives the register store without its form, with mocks for the captcha sheet and the scrolling
 * and a sandbox for the server. The tests follow a filled form from onRegisterPress, which asks
 * for the captcha, to register, which creates the account and signs in. Accounts and recorded
 * requests carry over from one test to the next, so their order matters and new accounts get new
 * names.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { collectToasts } from '../../../../testing/collectToasts';
import '../../../../testing/signIn';
import { openSandbox } from '../../../../testing/openSandbox';
import { createRegisterStore } from './createRegisterStore';

const toasts = collectToasts();
const captcha = { show: jest.fn(), hide: jest.fn() };
const sandbox = openSandbox();

beforeEach(() => {
  jest.clearAllMocks();
  sandbox.faults.clear();
});

/**
 * Writes the fields directly and not through the setters, so filling in a name does not call
 * setUsername. The space after the address is deliberate: a test below expects it to be sent
 * without.
 */
function fill(values: object = {}) {
  const store = createRegisterStore({ captcha, scrollToTop: jest.fn() });
  return Object.assign(store, {
    username: 'newcomer',
    email: 'newcomer@example.com ',
    password: 'Sandbox1!',
    termsAccepted: true,
    policiesAccepted: true,
    ...values,
  });
}

/**
 * Counts what the server accepted, including a registration whose answer never arrived, and leaves
 * out refusals.
 */
const registrations = () =>
  sandbox.requests.filter(({ path, status }) => path === 'api/v1/register' && status === 200);

/**
 * Fetches a token of its own and pairs it with the letters that the sandbox accepts, in the form
 * that the captcha store sends.
 */
async function solveCaptcha(): Promise<string> {
  const { jwt_token } = await serviceLocator.api.get<{ jwt_token: string }>('api/v2/captcha');
  return JSON.stringify({ jwtToken: jwt_token, clientText: 'velms' });
}

// The columns are the changed fields, whether the captcha opens and the first toast. An empty name
// and an incomplete address stop the form without a toast.
test.each([
  [{}, true, undefined],
  [{ termsAccepted: false }, false, 'Please accept the terms and policies to continue'],
  [{ password: 'sandbox1!' }, false, expect.stringContaining('upper and lower case')],
  [{ username: '' }, false, undefined],
  [{ email: 'newcomer' }, false, undefined],
])('with %p the captcha shows: %p', (values, isShown, toast) => {
  fill(values).onRegisterPress();
  expect(captcha.show).toHaveBeenCalledTimes(isShown ? 1 : 0);
  expect(toasts[0]).toEqual(toast);
});

test('only the answer for the name in the field counts', async () => {
  const store = fill();
  // 'ad' is replaced at once and never asked about. The question for 'ada' is out after 400 ms,
  // but its answer is held back for 500 ms and so arrives when the field already holds 'ada_l',
  // where it must change nothing.
  sandbox.faults.add({ path: 'api/v3/register/validate', delay: 500, times: 1 });
  store.setUsername('ad');
  store.setUsername('ada');
  await new Promise((resolve) => setTimeout(resolve, 400));
  store.setUsername('ada_l');
  await new Promise((resolve) => setTimeout(resolve, 900));
  expect(store.usernameError).toBeUndefined();
  const asked = sandbox.requests.filter(({ path }) => path === 'api/v3/register/validate');
  expect(asked.map(({ query }) => (query as { username: string }).username)).toEqual([
    'ada',
    'ada_l',
  ]);

  store.setUsername('grace');
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(store.usernameError).toBe('This username is taken');
});

test('a free name does not stay taken because the answer for it was lost', async () => {
  // The mark is set by hand and no check is running, so only the press below can start the one
  // that clears it.
  const store = fill({ usernameTaken: true });
  store.onRegisterPress();
  expect(captcha.show).not.toHaveBeenCalled();
  while (store.usernameError) await new Promise((resolve) => setTimeout(resolve, 50));
  store.onRegisterPress();
  expect(captcha.show).toHaveBeenCalledTimes(1);
});

test('a captcha that is answered twice registers once, and the member is signed in, also if the answer was lost', async () => {
  // The server creates the account but its answer is lost, once. The store has to find out that
  // the registration went through instead of creating a second one.
  sandbox.faults.add({ path: 'api/v1/register', loseAnswer: true, times: 1 });
  // Updating the config fails once as well, which must neither stop the sign-in nor cause a toast.
  jest.spyOn(serviceLocator.config, 'update').mockRejectedValueOnce(new Error('Server error 500'));
  const store = fill();
  const answer = await solveCaptcha();
  // The first answer starts the registration, and the direct call after it stands for the second
  // one, which must not send another.
  store.onCaptchResult(answer);
  await store.register();
  // Whoever waits may press once more, or type.
  store.onRegisterPress();
  expect(captcha.show).not.toHaveBeenCalled();
  store.setPassword('Sandbox1!!');
  while (store.inProgress) await new Promise((resolve) => setTimeout(resolve, 50));
  expect(registrations()).toHaveLength(1);
  expect(registrations()[0]?.body).toMatchObject({
    email: 'newcomer@example.com',
    exclusive_promotions: true,
  });
  expect(serviceLocator.session.getUser().username).toBe('newcomer');
  expect(serviceLocator.resolve('auth').justRegistered).toBe(true);
  expect(toasts).toEqual([]);
});

test('whoever goes back to their other account meanwhile stays there, and is told', async () => {
  const { username } = serviceLocator.session.getUser();
  // With the answer already in the store, register() can be called without going through the
  // sheet.
  const store = fill({ username: 'second_one', captcha: await solveCaptcha() });
  const registration = store.register();
  // The registration is not awaited yet, so the member leaves while it is on its way.
  store.leave();
  await registration;
  // One is from the test before and one from here: the account is created although the session
  // does not change.
  expect(registrations()).toHaveLength(2);
  expect(serviceLocator.session.getUser().username).toBe(username);
  expect(toasts).toEqual([expect.stringContaining('Your account was created')]);
});

test('a refusal keeps the form; a failed sign-in does not undo the registration', async () => {
  // An answer without token or letters is refused, and the form has to keep its values for another
  // try.
  const store = fill({ username: 'late_one', captcha: '{}' });
  await store.register();
  expect(toasts).toEqual(['Captcha failed']);
  expect(store).toMatchObject({ inProgress: false, username: 'late_one' });

  // Only the sign-in fails now. The account exists all the same, so the toast has to say so
  // instead of reporting a failed registration.
  sandbox.faults.add({ path: 'api/v3/oauth/token', status: 503 });
  store.captcha = await solveCaptcha();
  await store.register();
  expect(toasts.at(-1)).toContain('Your account was created');
  expect(sandbox.state.members.lookUp('late_one')).toBeDefined();
});
