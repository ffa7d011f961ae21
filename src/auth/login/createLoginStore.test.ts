/*
 * Drives the login store without its form against the sandbox server, and watches the toasts, the
 * logged exceptions and the sessions. Faults on the token path decide how the server replies to a
 * press. The tests that expect no session at all stand before the one that signs members in.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { FaultRule } from '../../../sandbox/faults';
import { collectToasts } from '../../../testing/collectToasts';
import { openSandbox } from '../../../testing/openSandbox';
import { screens, signIn } from '../../../testing/signIn';
import { createLoginStore } from './createLoginStore';

const TOKEN = 'api/v3/oauth/token';
const PASSWORD = 'Sandbox1!';

const toasts = collectToasts();
/**
 * Muted, but still counted. Clearing the mocks before a test empties the recorded calls and keeps
 * this empty implementation.
 */
const report = jest.spyOn(serviceLocator.log, 'exception').mockReturnValue();
const sandbox = openSandbox();

beforeEach(() => {
  jest.clearAllMocks();
  sandbox.faults.clear();
});

function fill(username: string, password = PASSWORD) {
  const store = createLoginStore();
  store.setUsername(username);
  store.setPassword(password);
  return store;
}

test.each([
  [' @ada ', 'ada'],
  ['@@ada', '@ada'],
  ['a@da', 'a@da'],
])('the name %p is sent as %p', (typed, sent) => {
  expect(fill(typed).username).toBe(sent);
});

test('nothing is sent while a field is empty', () => {
  // The password of two spaces is trimmed to nothing, so the press returns no promise and only
  // turns the errors on. Typing turns them off again.
  const store = fill('ada', '  ');
  expect(store.onLoginPress()).toBeUndefined();
  expect(store.showErrors).toBe(true);
  store.setPassword('x');
  expect(store.showErrors).toBe(false);
});

// The columns are the case, the fault, a part of the toast and how many exceptions are logged. A
// wrong password and an unknown name are ordinary mistakes of the user and are not logged. Without
// a fault the sandbox itself refuses the password.
test.each<[string, Partial<FaultRule> | null, string, number]>([
  ['a wrong password', null, 'Incorrect username or password', 0],
  ['no name', { status: 404, body: { message: 'The user could not be found' } }, "We couldn't", 0],
  ['a message', { status: 400, body: { message: 'Closed today' } }, 'Closed today', 1],
  ['a bare 403', { status: 403 }, 'Error: Forbidden', 1],
  ['a bare 418', { status: 418 }, 'Error: Status 418', 1],
  ['a broken server', { status: 502 }, 'Server error 502', 1],
])('%s is told once, and the form can be used again', async (_, fault, text, reports) => {
  if (fault) sandbox.faults.add({ path: TOKEN, ...fault });
  const store = fill('ada', 'Wrong1!!');
  await store.onLoginPress();
  expect(toasts).toEqual([expect.stringContaining(text)]);
  expect(report).toHaveBeenCalledTimes(reports);
  expect(store).toMatchObject({ inProgress: false, username: 'ada', password: 'Wrong1!!' });
  expect(serviceLocator.session.sessionsCount).toBe(0);
});

test('a second factor that is given up says so once', async () => {
  // The screen for the second factor is canceled in the very call that opens it.
  screens.navigate.mockImplementationOnce((_, { onCancel }: { onCancel(): void }) => onCancel());
  const store = fill('grace');
  await store.onLoginPress();
  expect(toasts).toEqual(['Canceled']);
  expect(store.inProgress).toBe(false);
});

test('whoever closes the form while it signs in stays where they are', async () => {
  // The delay keeps the login on its way while leave() is called, so the test covers the time
  // between the press and the reply.
  sandbox.faults.add({ path: TOKEN, delay: 300 });
  const store = fill('hana');
  const login = store.onLoginPress();
  store.leave();
  await login;
  expect(serviceLocator.session.sessionsCount).toBe(0);
  expect(toasts).toEqual([]);
});

test('two presses sign in once, and who is signed in is told so', async () => {
  // Requests of earlier tests are still in the list, so only those after this point are counted.
  const before = sandbox.requests.length;
  const store = fill('@ada');
  const login = store.onLoginPress();
  // The first press sets inProgress before anything is awaited, so a second one in the same tick
  // is already turned away.
  expect(store.onLoginPress()).toBeUndefined();
  await login;
  const sent = sandbox.requests.slice(before).filter(({ path }) => path === TOKEN);
  expect(sent).toHaveLength(1);
  expect(serviceLocator.session.getUser().username).toBe('ada');

  // Another member signs in between, so ada has a session but is no longer the latest to sign in
  // when she tries again.
  await signIn('linus');
  await fill('ada').onLoginPress();
  expect(toasts).toEqual(['You are already logged into this account']);
});
