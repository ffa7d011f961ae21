/*
 * Runs the members store against a sandbox server, with a group filled up so that its members need
 * more than one page. Faults on the membership path delay, refuse or lose answers, and the tests
 * look at what the list holds meanwhile. The group and its members are shared by all tests, so
 * their order matters: the last one removes a member for good.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { GroupModel } from '@/models/entities/GroupModel';
import { addMember } from '../../../testing/addPosts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { GroupMembersStore } from './useGroupMembersStore';

const sandbox = sandboxFor('mateo');
const CROWD = 30;

let group: GroupModel;
beforeAll(async () => {
  const { guid, members } = sandbox.state.groups.search('Sourdough')[0]!;
  for (let count = 0; count < CROWD; count++) members.set(addMember(sandbox.state), 'member');
  group = GroupModel.create(await serviceLocator.resolve('groups').loadEntity(guid));
});
// Failures are brought about on purpose here, so the log's method is replaced by one that does
// nothing.
beforeEach(() => jest.spyOn(serviceLocator.log, 'exception').mockReturnValue());

const path = 'api/v1/groups/membership/*';
const namesIn = ({ members }: GroupMembersStore) =>
  members.entities.map(({ username }) => username);
const getAll = () => sandbox.state.groups.get(group.guid).members;

async function load(search = '') {
  const store = new GroupMembersStore(group);
  // A search loads by itself, so only a store without one has to be asked for its first page.
  if (search) store.setSearch(search);
  else void store.loadMore();
  await waitFor(() => expect(store.loading).toBe(false));
  return store;
}

test('the list reads on to its end, and begins anew with a search', async () => {
  const store = await load();
  expect(store.members.entities).toHaveLength(21);
  // Two calls at once must not add a page twice, or the list would be longer than the map of
  // members.
  await Promise.all([store.loadMore(), store.loadMore()]);
  expect(store.members.entities).toHaveLength(getAll().size);
  const { length } = sandbox.requests;
  // At the end of the list a further call sends no request.
  await store.loadMore();
  expect(sandbox.requests).toHaveLength(length);

  store.toggleSearch();
  store.setSearch('ada');
  await waitFor(() => expect(namesIn(store)).toEqual(['ada']));
  store.toggleSearch();
  await waitFor(() => expect(store.members.entities).toHaveLength(21));
});

test('a page that comes too late is not shown', async () => {
  const store = await load();
  // Holds back one request, the second page. The test waits until the server has seen it and then
  // lifts the fault, so that the refresh overtakes it. The list must end with the 21 members of
  // the refresh, without the late page behind them.
  const isRepaired = sandbox.faults.add({ path, delay: 150, times: 1 });
  const late = store.loadMore();
  await waitFor(() => expect(sandbox.requests.at(-1)?.query).toMatchObject({ offset: '21' }));
  isRepaired();
  await store.refresh();
  await late;
  expect(store.members.entities).toHaveLength(21);
  expect(store).toMatchObject({ loading: false, members: { refreshing: false, offset: '21' } });
});

test('a page that fails leaves the list as it was', async () => {
  const store = await load();
  sandbox.faults.add({ path, status: 500, times: 1 });
  await store.loadMore();
  // The offset stays at 21, so the next call asks for the same page again and completes the list.
  expect(store.members).toMatchObject({ errorLoading: true, offset: '21' });
  expect(store.members.entities).toHaveLength(21);
  await store.loadMore();
  expect(store.members.errorLoading).toBe(false);
  expect(store.members.entities).toHaveLength(getAll().size);
});

test('roles and places change when the server has changed them', async () => {
  const store = await load('sam');
  const [sam] = store.members.entities;
  const { guid } = sam!;
  await store.makeModerator(sam!);
  // Looks at both sides, the flag on the model and the role that the server holds.
  expect([sam!['is:moderator'], getAll().get(guid)]).toEqual([true, 'moderator']);
  await store.revokeModerator(sam!);
  expect([sam!['is:moderator'], getAll().get(guid)]).toEqual([false, 'member']);
  await store.makeOwner(sam!);
  expect([sam!['is:owner'], getAll().get(guid)]).toEqual([true, 'owner']);
  await store.revokeOwner(sam!);
  expect([sam!['is:owner'], getAll().get(guid)]).toEqual([false, 'member']);

  sandbox.faults.add({ path, status: 403, times: 1 });
  // A refused kick rejects, and the member keeps the place in the list.
  await expect(store.kick(sam!)).rejects.toThrow();
  expect(namesIn(store)).toEqual(['sam']);

  // The answer is lost, but not the request. Meanwhile the list comes once more with the member.
  sandbox.faults.add({ path: `${path}/kick`, delay: 300, loseAnswer: true, times: 1 });
  // Read before the kick, to show that the count goes down by exactly one.
  const { membersCount } = group;
  const kick = store.kick(sam!);
  // Ends while the kick still waits for its delayed answer, so the rows are new ones by the time
  // the kick is done.
  await store.refresh();
  expect(namesIn(store)).toEqual(['sam']);
  // Resolves although its answer was lost. The member must then be gone from the server and from
  // the renewed list too.
  await kick;
  expect(getAll().has(guid)).toBe(false);
  expect(group.membersCount).toBe(membersCount - 1);
  expect(namesIn(store)).toEqual([]);
});
