/*
 * Drives a client against a sandbox server that can expire tokens, revoke sessions and delay or
 * drop answers, and checks what becomes of the accounts' sign-ins. Each test starts with three
 * accounts and an empty request log, arranges its faults, then sends requests through the active
 * account's api or through one account's own instance. The outcome is read from the log, the
 * sessions marked as expired and the calls to navigation. An expired token can be renewed and
 * leaves no mark; a revoked session marks its account. Several steps wait on the log, since the
 * order of events is what matters.
 */
import type * as Constants from '@/foundation/config/constants';
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';

const PASSWORD = 'Sandbox1!';
const TOKEN_PATH = 'api/v3/oauth/token';

const sandbox = openSandbox();
let client: ReturnType<typeof startClient>;

/** Signed in as ada, linus and hana, who uses the app. */
beforeEach(async () => {
  client = startClient();
  client.storages.session.clearAll();
  await client.session.init();
  // One after the other, because the order fixes the indexes used below: ada is 0, linus 1 and
  // hana 2, and the last to sign in is the active one.
  for (const name of ['ada', 'linus', 'hana']) await client.auth.login(name, PASSWORD);
  // Empties the log in place, so the tests count only the requests they cause and not these
  // sign-ins.
  sandbox.requests.length = 0;
});

/**
 * The name in the answer shows whose token the server accepted. The default is evaluated at each
 * call, so it is the api of the client made for the running test.
 */
async function askWho(api = client.api): Promise<string> {
  const { channel } = await api.get<{ channel: { username: string } }>('api/v1/settings');
  return channel.username;
}

const refreshes = () => sandbox.requests.filter(({ path }) => path === TOKEN_PATH);
const expiredAccounts = () =>
  client.session.sessions.flatMap(({ user, sessionExpired }) =>
    sessionExpired ? user.username : [],
  );

test('requests that meet an expired token share one refresh and are each sent again', async () => {
  // Its 401 arrives when the refresh that the others cause is over.
  sandbox.faults.add({ path: 'api/v1/channel/me', status: 401, delay: 400, times: 1 });
  const late = client.api.get('api/v1/channel/me');
  // The request must have reached the server before the tokens expire and the others are sent, or
  // one of them could be first in the log.
  await waitUntil(() => sandbox.requests.length === 1);
  sandbox.faults.expireTokens();
  // This is hana's own instance, while the other two requests use the shared api. Both routes have
  // to join the same refresh.
  const own = client.session.apiServiceInstances[2];
  expect(await Promise.all([askWho(), askWho(), askWho(own)])).toEqual(['hana', 'hana', 'hana']);
  await late;

  expect(refreshes()).toHaveLength(1);
  const sent = sandbox.requests.filter(({ path }) => path === 'api/v1/settings');
  // Three requests are refused, then the same three succeed after the one refresh: six entries in
  // all. A seventh would mean that something was repeated twice.
  expect(sent.map(({ status }) => status)).toEqual([401, 401, 401, 200, 200, 200]);
  expect(expiredAccounts()).toEqual([]);
});

describe('a refresh that is answered late only changes the account that asked', () => {
  test.each<[string, () => Promise<unknown>, string]>([
    ['after a switch', () => client.auth.loginWithIndex(0), 'ada'],
    ['after its account was signed out', () => client.auth.logoutFrom(2), 'ada'],
    ['after the list has moved up', () => client.auth.logoutFrom(0), 'hana'],
  ])('%s', async (_when, move, active) => {
    sandbox.faults.expireTokens();
    // The 600 ms keep the refresh open while the accounts move, so its answer meets a list that
    // has changed.
    sandbox.faults.add({ path: TOKEN_PATH, delay: 600, times: 1 });
    // The request may succeed or fail here, depending on the move. Catching at once keeps a
    // rejection from going unhandled while the move is awaited.
    const request = askWho().catch((failure: Error) => failure.name);
    await waitUntil(() => refreshes().length === 1);

    await move();
    await request;
    // A request is logged on arrival and gets its status later. The caller may be done before the
    // refresh is, so the checks wait for its answer.
    await waitUntil(() => refreshes()[0]?.status === 200);

    expect(await askWho()).toBe(active);
    const names = client.session.sessions.map(({ user }) => user.username);
    // Each instance must answer as the member at the same index. Tokens stored by an outdated
    // index would show up here as a wrong name.
    expect(await Promise.all(client.session.apiServiceInstances.map(askWho))).toEqual(names);
    expect(expiredAccounts()).toEqual([]);
  });
});

test('a request that meets an expired token during a move costs no account its sign-in', async () => {
  sandbox.faults.expireTokens();
  client.session.setSwitchingAccount(true);
  // During the move the request is turned away without a refresh and without marking ada as
  // expired. The same request works once the move is over.
  await expect(askWho(client.session.apiServiceInstances[0])).rejects.toThrow('Session Expired');
  client.session.setSwitchingAccount(false);
  expect(refreshes()).toEqual([]);
  expect(expiredAccounts()).toEqual([]);
  expect(await askWho(client.session.apiServiceInstances[0])).toBe('ada');
});

test('a refresh is given time, since its answer cannot be had twice', async () => {
  const constants = jest.requireActual<typeof Constants>('@/foundation/config/constants');
  const limit = jest.replaceProperty(constants, 'NETWORK_TIMEOUT', 1000 as never);
  sandbox.faults.expireTokens();
  // The answer takes 1500 ms against a general limit of 1000 ms, so the test passes only if the
  // refresh is not held to that limit.
  sandbox.faults.add({ path: TOKEN_PATH, delay: 1500, times: 1 });
  expect(await askWho()).toBe('hana');
  expect(refreshes()).toHaveLength(1);
  limit.restore();
});

test('a refresh that fails for want of a connection costs no sign-in either', async () => {
  sandbox.faults.expireTokens();
  // Only the first refresh is dropped. The second request below can renew with what the account
  // still holds, which shows that the failure threw nothing away.
  sandbox.faults.add({ path: TOKEN_PATH, drop: true, times: 1 });
  await expect(askWho()).rejects.toMatchObject({ name: 'NetworkError' });
  expect(client.navigation.navigate).not.toHaveBeenCalled();
  expect(await askWho()).toBe('hana');
});

describe('when the server ends the session', () => {
  const end = (index: number) => sandbox.tokens.revoke(client.session.getAccessTokenFrom(index));

  test('of the active account, its member signs in again and goes on', async () => {
    end(2);
    const post = client.api.post('api/v1/settings', { mature: true });
    await expect(post).rejects.toMatchObject({ response: { status: 401 } });
    await expect(askWho()).rejects.toThrow();
    expect(expiredAccounts()).toEqual(['hana']);

    // Both failed requests led to navigation, in the order they were sent: the first call belongs
    // to the POST, the second to the GET. Each carries its own onLogin.
    const [[route, { onLogin }], [, read]] = client.navigation.navigate.mock.calls;
    expect(route).toBe('RelogScreen');
    await client.auth.login('hana', PASSWORD);
    sandbox.requests.length = 0;
    // What was to change something was reported as failed, so it is not done behind the member's back.
    onLogin();
    read.onLogin();
    await waitUntil(() => sandbox.requests[0]?.status === 200);
    // Both callbacks ran, yet only the read was sent again.
    expect(sandbox.requests.map(({ method }) => method)).toEqual(['GET']);

    expect(await askWho()).toBe('hana');
    expect(expiredAccounts()).toEqual([]);
    // Signing in again renews hana's entry in the list; a fourth session would mean it was added
    // as a new account.
    expect(client.session.sessionsCount).toBe(3);
  });

  test('of the active account, nobody is interrupted who sets a new password for it', async () => {
    end(2);
    client.navigation.getCurrentState.mockReturnValue({ name: 'ResetPassword' });
    await expect(askWho()).rejects.toThrow();
    expect(client.navigation.navigate).not.toHaveBeenCalled();
  });

  test('of the active account, giving up leads to the next one', async () => {
    end(2);
    await expect(askWho()).rejects.toThrow();
    client.navigation.navigate.mock.lastCall[1].onCancel();
    // The result of onCancel is not awaited, so the test polls until hana is gone and the switch
    // is over. A request sent during the switch could be turned away.
    await waitUntil(() => client.session.sessionsCount === 2 && !client.session.switchingAccount);
    expect(await askWho()).toBe('ada');
  });

  test('of another account, signing in to it again leaves the active one alone', async () => {
    end(0);
    await expect(askWho(client.session.apiServiceInstances[0])).rejects.toThrow();
    expect(expiredAccounts()).toEqual(['ada']);
    expect(client.navigation.navigate).not.toHaveBeenCalled();

    await client.auth.login('ada', PASSWORD);
    expect(expiredAccounts()).toEqual([]);
    expect(await askWho()).toBe('hana');
    expect(await askWho(client.session.apiServiceInstances[0])).toBe('ada');
  });
});

/**
 * Has no limit of its own: a condition that never comes true ends with the test's timeout.
 */
async function waitUntil(isTrue: () => boolean): Promise<void> {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 10));
}
