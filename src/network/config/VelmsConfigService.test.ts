/*
 * Runs a whole client against a sandbox server, to see when the configuration is asked for, kept,
 * stored and given up. The sandbox and the client's storages outlast a client, so a second start
 * within a test acts as a restart of the app. Waits are mocked to end at once, and their lengths
 * are read from the mock.
 */
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';
import type { VelmsConfigService } from './VelmsConfigService';

jest.mock('es-toolkit/promise/delay', () => ({ delay: jest.fn(() => Promise.resolve()) }));

const PASSWORD = 'Sandbox1!';
const CONFIG = 'api/v1/velms/config';

const sandbox = openSandbox();
let client: ReturnType<typeof startClient>;
let config: VelmsConfigService;

beforeEach(() => {
  start();
  client.storages.session.clearAll();
  // Set back each time, since several tests change what the network grants.
  sandbox.network.permissions = ['CAN_COMMENT'];
});

function start(): void {
  client = startClient();
  config = client.serviceLocator.config;
}

/** Answers how often the configuration was asked for, and the waits between. */
async function count(update: Promise<unknown>): Promise<[number, number[]]> {
  // The same mock that the service gets, so its calls are the waits between the tries.
  const { delay } = jest.requireMock<{ delay: jest.Mock }>('es-toolkit/promise/delay');
  delay.mockClear();
  // Forgets the requests made before the update, such as those of a login.
  sandbox.requests.length = 0;
  await update;
  const requests = sandbox.requests.filter(({ path }) => path === CONFIG);
  return [requests.length, delay.mock.calls.flat()];
}

/**
 * Fifteen waits lie between sixteen tries: five of 800 and ten of 2000 milliseconds, 24 seconds in
 * all.
 */
const WAITS = [800, 800, 800, 800, 800, ...Array<number>(10).fill(2000)];

test('a server in trouble is asked sixteen times, and those who wait share the answer', async () => {
  // Fifteen failures leave the sixteenth try to succeed. Two updates at once still make 16
  // requests and not 32, as the second joins the first.
  sandbox.faults.add({ path: CONFIG, status: 500, times: 15 });
  expect(await count(Promise.all([config.update(), config.update()]))).toEqual([16, WAITS]);
  expect(config.getSettings()).toMatchObject({ LoggedIn: false, nsfw_enabled: true });

  sandbox.faults.add({ path: CONFIG, status: 500 });
  // The expectation is attached before the requests are counted, so the rejection is handled by
  // the time it comes.
  const failure = expect(config.update()).rejects.toThrow('Server error 500');
  expect(await count(failure)).toEqual([16, WAITS]);
  // The failed update has left the settings of the successful one in place.
  expect(config.getSettings()).not.toBeNull();
});

test('who has to sign in again is not kept waiting', async () => {
  await client.auth.login('ada', PASSWORD);
  sandbox.faults.endSessions();
  expect(await count(expect(config.update()).rejects.toThrow())).toEqual([1, []]);
});

test('each account knows its own configuration, also after a restart without a network', async () => {
  await client.auth.login('ada', PASSWORD);
  // Changed between the two logins, so that the stored configurations differ and a mix-up would
  // show.
  sandbox.network.permissions = ['CAN_BOOST'];
  await client.auth.login('linus', PASSWORD);
  expect(config.settings?.permissions).toEqual({ CAN_BOOST: true });

  // From here on no request for the configuration gets through, so what is found after a switch
  // can only come from the device.
  sandbox.faults.add({ path: CONFIG, drop: true });
  await client.auth.loginWithIndex(0);
  expect(config.settings?.permissions).toEqual({ CAN_COMMENT: true });
  expect([config.hasPermission('CAN_COMMENT'), config.hasPermission('CAN_BOOST')]).toEqual([
    true,
    false,
  ]);

  start();
  await client.session.init();
  expect(config.settings?.permissions).toEqual({ CAN_COMMENT: true });
  await client.auth.loginWithIndex(1);
  expect(config.settings?.permissions).toEqual({ CAN_BOOST: true });
  // Clears linus's configuration on the device too: after a switch to ada and back there is
  // nothing left to restore.
  config.clear();
  await client.auth.loginWithIndex(0);
  await client.auth.loginWithIndex(1);
  expect(config.settings).toBeNull();
});

test('a new member lands where the network wants it, before its configuration has come', async () => {
  const mary = { username: 'mary', email: 'mary@example.com', password: PASSWORD };
  sandbox.state.members.register(mary);
  await config.update();
  const landings: unknown[] = [];
  // Notes the settings at the moment the login is announced. Only the tenant and the default for
  // nsfw_enabled are there: the visitor's configuration lends the tenant, but not its other
  // fields.
  client.session.onLogin(() => landings.push(config.settings));
  await client.auth.login(mary.username, PASSWORD);
  expect(landings).toEqual([{ nsfw_enabled: true, tenant: sandbox.network.tenant }]);
});

test('an answer that brings nothing new draws nothing anew', async () => {
  await config.update();
  const known = config.settings;
  await config.update();
  // Compares identity and not content: the old object has to stay, or whatever observes it would
  // be drawn again.
  expect(config.settings).toBe(known);
});

test('the sign-in page of a hotel is no configuration', async () => {
  await config.update();
  const known = config.settings;
  const page = '<html>Welcome to our hotel</html>';
  // The page arrives as a string, which readNetworkConfig refuses with a TypeError before the
  // settings are touched.
  jest.spyOn(client.api, 'get').mockResolvedValue(page);
  await expect(config.update()).rejects.toThrow();
  expect(config.settings).toBe(known);
});

test('a full device does not keep the configuration from the member', async () => {
  await client.auth.login('ada', PASSWORD);
  jest.spyOn(console, 'error').mockImplementation();
  // Storing fails while the update goes on, and the new permissions must count all the same.
  jest.spyOn(client.storages.user!, 'setObject').mockImplementation(() => {
    throw new Error('The device is full');
  });
  sandbox.network.permissions = ['CAN_BOOST'];
  await config.update();
  expect(config.settings?.permissions).toEqual({ CAN_BOOST: true });
  jest.restoreAllMocks();
});

test('an answer for the account before is not taken over', async () => {
  await client.auth.login('ada', PASSWORD);
  await client.auth.login('linus', PASSWORD);
  config.clear();
  sandbox.network.permissions = [];
  // Holds the answer for linus back until ada is the current account.
  sandbox.faults.add({ path: CONFIG, delay: 100 });
  const late = expect(config.update()).rejects.toThrow();
  await client.auth.loginWithIndex(0);
  await late;
  expect(config.hasPermission('CAN_COMMENT')).toBe(true);
  await client.auth.loginWithIndex(1);
  // Had the late answer been stored for linus, its empty list would read as {} and not as
  // undefined.
  expect(config.settings?.permissions).toBeUndefined();
});

test('a member whom the server takes for a visitor is asked for once more', async () => {
  await client.auth.login('ada', PASSWORD);
  // Only the first reply takes ada for a visitor, so the expected settings can only come from a
  // second request within the same update.
  sandbox.faults.add({ path: CONFIG, status: 200, body: { LoggedIn: false }, times: 1 });
  await config.update();
  expect(config.settings).toMatchObject({ LoggedIn: true, permissions: { CAN_COMMENT: true } });
});
