/*
 * Drives a whole client against a sandbox server and checks what ApiService sends, what it cancels
 * and how it fails. Each test starts with a new client as a visitor, signs in where it needs an
 * account, and may add faults that change what the sandbox answers for a path. Results are then
 * read from two sides: what the caller's promise settles with, and which requests the sandbox has
 * recorded.
 */
import type * as Constants from '@/foundation/config/constants';
import type * as Toasts from '@/foundation/toasts/showNotification';
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';

const PASSWORD = 'Sandbox1!';
const SETTINGS = 'api/v1/settings';

const sandbox = openSandbox();
let client: ReturnType<typeof startClient>;

beforeEach(async () => {
  client = startClient();
  // Must come before init, or accounts of an earlier test could be signed in and the check for a
  // visitor's headers would fail.
  client.storages.session.clearAll();
  await client.session.init();
});

const requestsTo = (path: string) => sandbox.requests.filter((request) => request.path === path);

describe('credentials', () => {
  test('go with every request, unless it brings its own or wants none', async () => {
    const { api, auth, session } = client;
    expect(api.buildHeaders()).not.toHaveProperty('Authorization');
    await auth.login('ada', PASSWORD);
    expect(api.buildHeaders({ 'X-Extra': '1' })).toMatchObject({
      'Content-Type': 'application/json',
      Authorization: `Bearer ${session.token}`,
      'X-Extra': '1',
    });
    expect(api.buildHeaders({ Authorization: 'Bearer x' }).Authorization).toBe('Bearer x');
    expect(api.buildHeaders({ Authorization: '' })).not.toHaveProperty('Authorization');

    await auth.reset('linus', 'NewSandbox1!', 'wrong').catch(() => {});
    expect(requestsTo('api/v1/forgotpassword/reset')[0]?.headers).not.toHaveProperty(
      'authorization',
    );
  });

  test('leave for no other host than the network’s own', async () => {
    const { api, auth } = client;
    await auth.login('ada', PASSWORD);
    const own = api.APP_API_URI;
    const { host, port } = new URL(own);
    // Maps each address to whether it gets credentials. The base address counts only with its
    // closing slash. Text before an "@" is a user name, so the host there is example.com; parsers
    // disagree when a backslash precedes it.
    const addresses = {
      [`${own}fs/v1/thumbnail/1`]: true,
      [own]: true,
      [own.slice(0, -1)]: false,
      [`http://${host}.example.com/a.png`]: false,
      [`http://${host}@example.com/a.png`]: false,
      [`http://${host}\\@example.com/a.png`]: false,
      [`https://example.com/?${own}`]: false,
      [`http://localhost:${port}/a.png`]: false,
      [`ftp://${host}/a.png`]: false,
      'file:///a.png': false,
      '': false,
    };
    const carried = Object.keys(addresses).map((uri) => [uri, 'headers' in api.mediaSource(uri)]);
    expect(Object.fromEntries(carried)).toEqual(addresses);

    // The absolute address is appended to the base address, so the sandbox answers 404 for an
    // unknown path. A connection to port 1 would leave no response to match.
    await expect(api.get('http://localhost:1/api/v1/settings')).rejects.toMatchObject({
      response: { status: 404 },
    });
  });
});

describe('a request belongs to the account it was made for', () => {
  beforeEach(async () => {
    // Ada gets index 0 and Hana index 1, so Hana is the current account until loginWithIndex(0)
    // hands over to Ada.
    await client.auth.login('ada', PASSWORD);
    await client.auth.login('hana', PASSWORD);
    sandbox.requests.length = 0;
  });
  const canceled = { name: 'CanceledError' };

  test.each([
    ['its answer', {}],
    ['its expired token', { status: 401 }],
  ])('%s is of no interest once another uses the app', async (_what, fault) => {
    // The delay keeps all three answers back until the account has changed.
    sandbox.faults.add({ path: SETTINGS, delay: 500, ...fault });
    const read = client.api.get(SETTINGS);
    const write = client.api.post(SETTINGS, { mature: true });
    const background = client.session.apiServiceInstances[1]?.get(SETTINGS);
    const outcomes = Promise.allSettled([read, write, background]);
    // Switching earlier could cancel requests before they were sent. setImmediate lets network
    // events run between the checks, which a loop of resolved promises would not.
    while (requestsTo(SETTINGS).length < 3) await new Promise(setImmediate);
    await client.auth.loginWithIndex(0);

    const [first, second, third] = await outcomes;
    expect(first).toMatchObject({ reason: canceled });
    expect(second).toMatchObject({ reason: canceled });
    // The client bound to Hana's account doesn't follow the switch. Under the 401 fault its resend
    // meets 401 again, and a resend is not renewed a second time.
    expect(third.status).toBe('status' in fault ? 'rejected' : 'fulfilled');
    // A second POST would mean that the write was repeated after the switch.
    expect(requestsTo(SETTINGS).filter(({ method }) => method === 'POST')).toHaveLength(1);
    expect(client.session.sessions.some(({ sessionExpired }) => sessionExpired)).toBe(false);
  });
});

test('a newer request with the same tag takes the place of the older one', async () => {
  const { api } = client;
  const tag = {};
  const get = (by: unknown) => api.get('api/v1/velms/config', {}, by);
  const outcomes = await Promise.allSettled([get(tag), get('other'), get(tag)]);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'fulfilled', 'fulfilled']);
  expect(outcomes[0]).toMatchObject({ reason: { name: 'CanceledError' } });
});

test('says what became of a request that failed', async () => {
  const { api } = client;
  const path = 'api/v1/velms/config';
  // Resolves with the failure, so that its fields can be matched. Each fault serves one request
  // and can't spill into the next case.
  const failWith = async (fault: object) => {
    sandbox.faults.add({ path, times: 1, ...fault });
    return api.get(path).catch((failure: unknown) => failure);
  };
  expect(await failWith({ drop: true })).toMatchObject({ name: 'NetworkError' });
  const constants = jest.requireActual<typeof Constants>('@/foundation/config/constants');
  // The limit is read anew for each request, so 200 ms applies at once and runs out well before
  // the 2000 ms delay.
  const limit = jest.replaceProperty(constants, 'NETWORK_TIMEOUT', 200 as never);
  expect(await failWith({ delay: 2000 })).toMatchObject({
    name: 'NetworkError',
    message: "Can't reach the server",
  });
  limit.restore();
  expect(await failWith({ status: 503 })).toMatchObject({ name: 'ApiError', status: 503 });
  expect(await failWith({ status: 404 })).toMatchObject({ response: { status: 404 } });
  expect(await failWith({ status: 400, body: { status: 'error', message: 'No' } })).toMatchObject({
    name: 'ApiError',
    message: 'No',
    status: 400,
  });
});

test('a member who has to confirm the e-mail address is led to it', async () => {
  const showToast = jest.fn();
  const toasts = jest.requireActual<typeof Toasts>('@/foundation/toasts/showNotification');
  toasts.registerToast(showToast);
  sandbox.faults.add({ path: SETTINGS, status: 403, body: { must_verify: true } });
  await client.auth.login('linus', PASSWORD);

  await expect(client.api.get(SETTINGS)).rejects.toThrow('Please confirm your email address.');
  // Pressing the toast runs the callback that handleFailure gave to the UserError; the rejection
  // alone doesn't navigate.
  showToast.mock.lastCall[0].onPress();
  expect(client.navigation.navigate).toHaveBeenCalledWith('VerifyEmail');
});
