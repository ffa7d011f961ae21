/*
 * Runs the real channels service against a sandbox that plays the server, and checks what is
 * answered from memory, what is fetched and what is forgotten. The tests share the service and the
 * sandbox, so changes made to a member can reach the tests that follow.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';

const { resolve } = serviceLocator;
const channels = resolve('channels');

const sandbox = sandboxFor();
let grace: string;

beforeAll(async () => {
  grace = sandbox.state.members.lookUp('grace')!.guid;
});

test('a channel seen before is there at once, and brought up to date', async () => {
  const first = await channels.get('grace');
  expect(first?.name).toBe(sandbox.state.members.get(grace).name);

  sandbox.state.members.get(grace).name = 'Grace O.';
  // Still the old name, as `get` answers with what it has. `fetch` then updates the very model it
  // is given, which is why `again` changes without being assigned.
  const again = await channels.get(grace);
  expect(again?.name).toBe(first?.name);
  await channels.fetch(grace, again);
  expect(again?.name).toBe('Grace O.');

  sandbox.faults.add({ path: 'api/v1/channel/*', drop: true });
  expect((await channels.get(grace))?.name).toBe('Grace O.');
});

test('one channel that cannot be had does not keep the others away', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const linus = sandbox.state.members.lookUp('linus')!.guid;
  // The result keeps the order and length of the request, with undefined where a channel could not
  // be had.
  const found = await channels.getMany([grace, '404', linus]);
  expect(found.map((channel) => channel?.guid)).toEqual([grace, undefined, linus]);
});

test('a channel that is closed to the viewer is forgotten', async () => {
  const seen = await channels.get(grace);
  sandbox.state.members.get(grace).banned = true;
  // The refusal is no rejection: the model at hand loses its permissions and the stored copy goes,
  // so the next `get` has nothing to fall back on.
  await expect(channels.fetch(grace, seen)).resolves.toBeUndefined();
  expect(seen?.permissions).toEqual({ permissions: [] });
  expect(resolve('entitiesStorage').read(`urn:channels:${grace}`)).toBeNull();
  await expect(channels.get(grace)).resolves.toBeUndefined();
  sandbox.state.members.get(grace).banned = false;
});

test('a name from a link reaches no other path', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const before = sandbox.requests.length;
  await channels.get('../settings?x=');
  // The slash, question mark and equals sign are encoded, so the whole name stays one segment of
  // the path.
  expect(sandbox.requests.slice(before).map(({ path }) => path)).toEqual([
    'api/v1/channel/..%2Fsettings%3Fx%3D',
  ]);
});
