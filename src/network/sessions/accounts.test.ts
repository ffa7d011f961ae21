/*
 * Runs a whole client against a sandbox server and checks that the account list, the requests and
 * the device stores agree after sign-ins, switches, restarts and sign-outs. Before each test a
 * client starts on an emptied session store; the tests then act through its `auth` and `session`,
 * and expectAccount compares the outcome. A restart replaces the shared `client` while the device
 * stores stay, so a reference taken earlier belongs to the run before.
 */
import type * as Cookies from '@/platform/__mocks__/cookies';
import type * as Documents from '@/platform/__mocks__/documentFolder';
import type * as KeyValueStores from '@/platform/__mocks__/keyValueStore';
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';

type Client = ReturnType<typeof startClient>;

const PASSWORD = 'Sandbox1!';

const sandbox = openSandbox();
let client: Client;

beforeEach(async () => {
  client = startClient();
  // Comes before init, which would otherwise sign in as an account that the test before has left.
  client.storages.session.clearAll();
  await client.session.init();
});

/**
 * One sign-in after another: signIn('ada', 'hana') leaves ada at position 0 and hana, the active
 * one, at 1. A failure skips the names after it.
 */
const signIn = (...names: string[]) =>
  names.reduce<Promise<unknown>>(
    (before, name) => before.then(() => client.auth.login(name, PASSWORD)),
    Promise.resolve(),
  );

const usernames = () => client.session.sessions.map(({ user }) => user.username);

async function restart(): Promise<void> {
  client = startClient();
  await client.session.init();
}

/** Who the server takes a client for. */
async function askWho(api = client.api): Promise<string> {
  const { channel } = await api.get<{ channel: { username: string } }>('api/v1/settings');
  return channel.username;
}

/** The member uses the app alone: in requests, in memory and in the stores of the device. */
async function expectAccount(username: string): Promise<void> {
  const { session, storages } = client;
  expect(session).toMatchObject({ userLoggedIn: true, switchingAccount: false });
  expect(session.getUser().username).toBe(username);
  expect(await askWho()).toBe(username);
  expect(await Promise.all(session.apiServiceInstances.map(askWho))).toEqual(usernames());

  // The first visit finds no draft and leaves the name; a later one that finds another name has
  // opened the wrong store.
  const draft = storages.user?.getString('draft') ?? username;
  expect(draft).toBe(username);
  storages.user?.set('draft', username);
}

test('every account keeps to itself through sign-ins, switches, a restart and sign-outs', async () => {
  await signIn('ada');
  await expectAccount('ada');
  await signIn('hana');
  await expectAccount('hana');

  await client.auth.loginWithIndex(0);
  await expectAccount('ada');
  await client.auth.loginWithIndex(1);
  await expectAccount('hana');

  await restart();
  await expectAccount('hana');
  await signIn('linus');
  await expectAccount('linus');

  // Ada leaves while linus is active at 2: he is found again in the shorter list, at 1. Once he is
  // removed too, the position falls back to 0, hana.
  await client.auth.logoutFrom(0);
  expect(usernames()).toEqual(['hana', 'linus']);
  await expectAccount('linus');

  await client.auth.logoutFrom(1);
  await expectAccount('hana');
  await client.auth.logoutFrom(0);
  expect(client.session.showAuthNav).toBe(true);

  await restart();
  expect(client.session).toMatchObject({ ready: true, showAuthNav: true });
});

test('accounts can be switched on a full device', async () => {
  await signIn('ada', 'hana');
  const { session } = client.storages;
  jest.spyOn(console, 'error').mockImplementation();
  // The active index is written with `set` and the list with `setObject`. Both fail here, so the
  // switch has to succeed in memory alone.
  for (const write of ['set', 'setObject'] as const) {
    jest.spyOn(session, write).mockImplementation(() => {
      throw new Error('The device is full');
    });
  }
  await client.auth.loginWithIndex(0);
  await expectAccount('ada');
  jest.restoreAllMocks();
});

test('signing out revokes the tokens of that account only', async () => {
  await signIn('ada', 'hana');
  const [ada, hana] = [0, 1].map(client.session.getAccessTokenFrom.bind(client.session));
  await client.auth.logout();
  await waitUntil(() => client.session.sessionsCount === 1 && !client.session.switchingAccount);
  await expectAccount('ada');
  expect(sandbox.tokens.memberOf(hana!)).toBeNull();
  expect(sandbox.tokens.memberOf(ada!)).not.toBeNull();
});

describe('a stored list that is damaged leaves an app that can be used', () => {
  // Each row has a title, the harm and who is active after the restart. An index of 7 points at no
  // record and falls back to 0, ada; a record without its user or tokens is filtered out, which
  // leaves ada alone.
  test.each<[string, (storages: Client['storages']) => void, string | null]>([
    ['an index past the end', ({ session }) => session.set('SESSIONS_ACTIVE_INDEX', 7), 'ada'],
    ['no index', ({ session }) => session.delete('SESSIONS_ACTIVE_INDEX'), 'ada'],
    ['a text that is not JSON', ({ session }) => session.set('SESSIONS_DATA', '{"tok'), null],
    [
      'an empty list',
      ({ session }) => session.setObject('SESSIONS_DATA', { tokensData: [] }),
      null,
    ],
    ['a record without its user', damage('user'), 'ada'],
    ['a record without its tokens', damage('accessToken'), 'ada'],
  ])('%s', async (_what, harm, expected) => {
    await signIn('ada', 'hana');
    harm(client.storages);
    await restart();

    expect(client.session.ready).toBe(true);
    if (expected) await expectAccount(expected);
    else expect(client.session.showAuthNav).toBe(true);
    await signIn('linus');
    await expectAccount('linus');
  });

  /** Takes a member out of the record of the active account. */
  function damage(member: 'user' | 'accessToken') {
    // A function, because the table is built before any client exists. Position 1 is hana, who
    // signed in last.
    return ({ session }: Client['storages']) => {
      const list = session.getObject<{ tokensData: object[] }>('SESSIONS_DATA')!;
      session.setObject('SESSIONS_DATA', {
        tokensData: [list.tokensData[0], { ...list.tokensData[1], [member]: undefined }],
      });
    };
  }
});

describe('a sign-in that fails half-way', () => {
  const faults = { 'a broken connection': { drop: true }, 'a failing server': { status: 500 } };

  test.each(Object.entries(faults))('%s brings the account before back', async (_what, fault) => {
    await signIn('ada');
    const stored = client.storages.session.getString('SESSIONS_DATA');
    // addOAuthSession asks for the member before it touches the list, so a failure here must leave
    // the stored text as it was. expectAccount asks another path and passes while the fault
    // stands.
    sandbox.faults.add({ path: 'api/v1/channel/me', ...fault });

    await expect(client.auth.login('hana', PASSWORD)).rejects.toThrow();

    await expectAccount('ada');
    expect(client.storages.session.getString('SESSIONS_DATA')).toBe(stored);
    sandbox.faults.clear();
    await signIn('hana');
    await expectAccount('hana');
  });

  test('leaves the first sign-in to be tried again', async () => {
    sandbox.faults.add({ path: 'api/v1/channel/me', status: 500, times: 1 });
    await expect(client.auth.login('ada', PASSWORD)).rejects.toThrow('Server error 500');
    expect(client.session).toMatchObject({ showAuthNav: true, sessionsCount: 0 });
    await signIn('ada');
    await expectAccount('ada');
  });

  test('does not count when only the configuration fails', async () => {
    client.serviceLocator.register(
      'config',
      () => ({ update: () => Promise.reject(new Error()) }) as never,
    );
    // A rejection that got out of login would stop the chain at ada; hana being active shows that
    // it did not.
    await signIn('ada', 'hana');
    await expectAccount('hana');
  });
});

test('without a connection accounts are switched and signed out, of which the server hears later', async () => {
  await signIn('ada', 'hana', 'linus');
  client.session.deviceToken = 'phone';
  const refresh_token = client.session.getRefreshTokenFrom(1);
  sandbox.faults.add({ path: '*', drop: true });
  await client.auth.loginWithIndex(0);
  await client.auth.logoutFrom(1);
  // The same position again: with hana gone, linus has moved from 2 to 1.
  await client.auth.logoutFrom(1);
  // Nothing gets through, so the sign-outs have to stay noted on the device past the restart.
  await client.auth.reportLateSignOuts();
  sandbox.faults.clear();
  expect(usernames()).toEqual(['ada']);
  await expectAccount('ada');

  await restart();
  await signIn('linus');
  // Leaves only the requests of the two reports below. The second report must add none, so the
  // three expected ones belong to a single report, that of hana.
  sandbox.requests.length = 0;
  await client.auth.reportLateSignOuts();
  await client.auth.reportLateSignOuts();
  // Nothing of linus, who is back and wants his notifications.
  expect(sandbox.requests.map(({ method, path, status }) => [method, path, status])).toEqual([
    ['POST', 'api/v3/oauth/token', 200],
    ['DELETE', 'api/v3/notifications/push/token/phone', 200],
    ['POST', 'api/v3/oauth/revoke', 200],
  ]);
  expect(sandbox.requests[0]?.body).toMatchObject({ refresh_token });
  await expectAccount('linus');
});

test('the device keeps its notifications until the last account has left', async () => {
  await signIn('ada', 'hana');
  await client.auth.logoutFrom(0);
  expect(client.push.deleteToken).not.toHaveBeenCalled();
  await client.auth.logoutFrom(0);
  expect(client.push.deleteToken).toHaveBeenCalledTimes(1);
});

describe('accounts that the phone does not hand out at the start', () => {
  const { openEncryptedStore } = jest.requireMock<typeof KeyValueStores>(
    '@/platform/keyValueStore',
  );
  const keystore = jest.mocked(openEncryptedStore);

  // The number is how often the store fails to open. Two failures cost one wait of 250 ms, well
  // within the 3000 that init allows. With five, the waits of 250, 500, 1000 and 2000 ms add up to
  // 3750, so init answers first and linus can sign in before the others are read.
  test.each([
    ['are there a moment later', 2, ['ada', 'hana']],
    ['stay beside who signs in meanwhile', 5, ['ada', 'hana', 'linus']],
  ])('%s', async (_, failures, expected) => {
    await signIn('ada', 'hana');
    for (let index = 0; index < failures; index += 1) {
      keystore.mockImplementationOnce(() => {
        throw new Error('The keystore is busy');
      });
    }
    await restart();
    if (client.session.showAuthNav) await signIn('linus');
    await waitUntil(() => client.session.sessionsCount === expected.length);
    // Accounts that are read late go before those already there, so linus ends up last and stays
    // active.
    expect(usernames()).toEqual(expected);
    await restart();
    expect(usernames()).toEqual(expected);
    await expectAccount(expected.at(-1)!);
  });
});

// The columns are the removed position, the active one and who is active after. In [0, 2] linus
// moves from 2 to 1 and stays active; in [1, 1] the active hana goes and ada, the first of the
// rest, follows.
test.each([
  [0, 0, 'hana'],
  [0, 2, 'linus'],
  [1, 0, 'ada'],
  [1, 1, 'ada'],
  [2, 1, 'hana'],
])(
  'with account %i of three removed while %i is active, %s uses the app',
  async (removed, active, after) => {
    await signIn('ada', 'hana', 'linus');
    await client.auth.loginWithIndex(active);
    await client.auth.logoutFrom(removed);
    await expectAccount(after);
    await restart();
    await expectAccount(after);
  },
);

test('moves asked for at once happen one after another', async () => {
  await signIn('ada', 'hana', 'linus');
  // All four are asked while the list is still ada, hana, linus. So the last 1 means hana,
  // although she stands at 0 once ada has been removed; counted at that later moment it would be
  // linus.
  await Promise.all([
    client.auth.loginWithIndex(0),
    client.auth.loginWithIndex(0),
    client.auth.logoutFrom(0),
    client.auth.loginWithIndex(1),
  ]);
  expect(usernames()).toEqual(['hana', 'linus']);
  await expectAccount('hana');
});

test('sign-in and sign-out are told in order, and a renewal of the same account is not', async () => {
  const { session, auth } = client;
  const heard: string[] = [];
  const hear = (event: string) => () => {
    heard.push(`${event} ${session.guid ? session.getUser().username : 'nobody'}`);
    // The failure is caught in `run` and logged, so the handlers registered after this one must
    // still be called.
    if (event === 'first login') throw new Error('A handler that fails');
  };
  session.onSession(hear('session'));
  session.onLogin(hear('first login'));
  session.onLogin(hear('login'));
  session.onLogout(hear('logout'));
  const heardDuring = async (step: () => Promise<unknown>) => {
    heard.length = 0;
    await step();
    return [...heard];
  };
  const signedIn = (name: string) => [`session ${name}`, `first login ${name}`, `login ${name}`];
  const signedOut = ['session nobody', 'logout nobody'];

  // Only onSession calls its handler at once without an account: onLogin skips a null token, and
  // onLogout waits for a change.
  expect(heard).toEqual(['session nobody']);
  expect(await heardDuring(() => signIn('ada'))).toEqual(signedIn('ada'));
  // New tokens replace the session in the list, but the handlers react to `userLoggedIn`, which
  // stays true.
  expect(await heardDuring(() => session.refreshAuthToken())).toEqual([]);
  expect(await heardDuring(() => signIn('hana'))).toEqual([...signedOut, ...signedIn('hana')]);
  expect(await heardDuring(() => auth.loginWithIndex(0))).toEqual([
    ...signedOut,
    ...signedIn('ada'),
  ]);
  expect(await heardDuring(() => auth.logoutFrom(1))).toEqual([]);
  expect(await heardDuring(() => auth.logoutFrom(0))).toEqual(signedOut);
});

describe('deleting the channel', () => {
  beforeEach(async () => {
    await signIn('ada');
    client.session.deviceToken = 'this:phone';
  });

  test('keeps account and notifications when the server refuses', async () => {
    await client.auth.delete('wrong');
    await expectAccount('ada');
    // The device has been taken off the notifications before the refusal, which is why it has to
    // be registered once more.
    expect(sandbox.requests).toContainEqual(
      expect.objectContaining({ method: 'DELETE', path: expect.stringContaining('push/token') }),
    );
    expect(client.push.registerToken).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['deleted', 'api/v2/settings/delete', undefined],
    ['deactivated', 'api/v1/channel', 'mine'],
  ])(
    'signs out once the server has done it, and keeps %s what it should',
    async (done, path, kept) => {
      const { documents } = jest.requireMock<typeof Documents>('@/platform/documentFolder');
      const { guid, username } = sandbox.state.members.register({
        username: `${done}${Date.now()}`,
        email: 'gone@example.com',
        password: PASSWORD,
      });
      await signIn(username);
      client.storages.user?.set('draft', 'mine');
      documents.set(`audio/${guid}/1.mp3`, new ArrayBuffer(1));
      // The server does its part and the answer gets lost; the client still has to sign the member
      // out.
      sandbox.faults.add({ path, loseAnswer: true, times: 1 });
      await (kept ? client.auth.disable() : client.auth.delete(PASSWORD));
      expect(client.session.sessionsCount).toBe(1);
      await expectAccount('ada');
      expect(client.push.registerToken).not.toHaveBeenCalled();

      expect([...documents.keys()]).toEqual(kept ? [`audio/${guid}/1.mp3`] : []);
      // Opens the stores of the member who has left, so it has to come after expectAccount, which
      // needs those of ada.
      client.storages.initStores(guid);
      expect(client.storages.user?.getString('draft')).toBe(kept);
    },
  );
});

describe('an account from the web site', () => {
  const signInOnTheWeb = async (username: string) => {
    const { guid } = sandbox.state.members.lookUp(username)!;
    const { webViewCookies } = jest.requireMock<typeof Cookies>('@/platform/cookies');
    webViewCookies.velms_sess = sandbox.tokens.issueWebSession(guid);
    // This only makes the account the active one in the list; `login` then opens its stores and
    // lets the handlers know.
    await client.session.addCookieSession();
    client.session.login();
  };
  const lastHeaders = () => sandbox.requests.at(-1)?.headers;

  test('takes the place of all others and gives way to a password sign-in', async () => {
    await signIn('ada', 'hana');
    await signInOnTheWeb('linus');
    expect(usernames()).toEqual(['linus']);
    await expectAccount('linus');
    expect(lastHeaders()).not.toHaveProperty('authorization');

    await restart();
    await expectAccount('linus');
    await client.auth.logoutFrom(0);
    await signIn('ada');
    await expectAccount('ada');
    expect(lastHeaders()).not.toHaveProperty('x-session-token');
  });

  test('can be gone back to from one that a new password has signed in', async () => {
    await signInOnTheWeb('linus');
    await signIn('hana');
    await client.auth.loginWithIndex(0);
    await expectAccount('linus');
    await client.auth.loginWithIndex(1);
    await client.auth.logoutFrom(1);
    await expectAccount('linus');
  });

  test('is signed out when the server no longer knows it', async () => {
    await signInOnTheWeb('linus');
    sandbox.tokens.revokeAll(client.session.guid!);
    await expect(askWho()).rejects.toThrow();
    // The sign-out may end later than the failed request. It removes the account instead of
    // marking it as expired.
    await waitUntil(() => client.session.showAuthNav);
    expect(client.session.sessionsCount).toBe(0);
  });

  test('is not added without its cookie', async () => {
    await signIn('ada');
    await expect(client.session.addCookieSession()).rejects.toThrow();
    await expectAccount('ada');
  });
});

test('a name that somebody else has taken leads to their account', async () => {
  const { members } = sandbox.state;
  const account = { email: 'x@example.com', password: PASSWORD };
  const first = members.register({ ...account, username: 'taken' });
  await signIn('taken', 'ada');
  // Marks the account on the device only: its tokens still work, as its client shows at the end.
  client.session.expire('taken');
  first.username = 'renamed';
  const second = members.register({ ...account, username: 'taken' });

  // The stored record still says 'taken', but the server answers with another guid. So that record
  // is not renewed, and the new account is added at the end, at position 2.
  await signIn('taken');
  expect(client.session.sessions.map(({ user }) => user.guid)).toEqual([
    first.guid,
    members.lookUp('ada')?.guid,
    second.guid,
  ]);
  expect(client.session.guid).toBe(second.guid);
  const clients = client.session.apiServiceInstances;
  expect(await Promise.all(clients.map(askWho))).toEqual(['renamed', 'ada', 'taken']);
});

test('an account that is signed in is not signed in to again', async () => {
  await signIn('ada');
  const { length } = sandbox.requests;
  await expect(client.auth.login('ada', PASSWORD)).rejects.toThrow(
    'You are already logged into this account',
  );
  expect(sandbox.requests).toHaveLength(length);
  // In capitals the name is not refused. The server answers with the guid that is already stored,
  // so the new session takes the place of the old one and no second entry appears.
  await signIn('ADA');
  expect(usernames()).toEqual(['ada']);
});

async function waitUntil(isTrue: () => boolean): Promise<void> {
  // There is no limit here: a condition that never comes true runs into the timeout of Jest.
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 10));
}
