/*
 * Runs joins, leaves, requests and invitations for Ada against a sandbox server and checks the
 * flags, member counts and events that follow. `fetchGroup` has Linus create a group: with
 * membership 2 it can be joined at once, with 0 Ada has to ask. Several tests hold a second model,
 * `listed`, of the same group, because a change made through one must show in the other. Changing
 * `sandbox.state` directly stands for what happens on the server without these models knowing.
 */
import { delay } from 'es-toolkit/promise/delay';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';
import { BaseModel } from './BaseModel';
import { GroupModel } from './GroupModel';

const sandbox = sandboxFor('ada');
let ada: string;
const joined = jest.fn();
const left = jest.fn();

beforeAll(async () => {
  ada = serviceLocator.session.guid!;
  // Subscribed once, since the channel is shared by all models; subscribing before each test would
  // make one join count several times.
  BaseModel.events.on('joinedGroup', joined).on('leavedGroup', left);
});
beforeEach(() => {
  joined.mockClear();
  left.mockClear();
});

async function fetchGroup(membership: 0 | 2, isInvited = false): Promise<GroupModel> {
  const linus = sandbox.state.members.lookUp('linus')!.guid;
  const fields = { name: 'Bread', briefdescription: '', membership, tags: [] };
  const { guid } = sandbox.state.groups.create(linus, fields);
  if (isInvited) sandbox.state.groups.invite(linus, guid, ada);
  return GroupModel.create(await serviceLocator.resolve('groups').loadEntity(guid));
}

const flags = ({ isMember, isAwaiting, isInvited }: GroupModel) => ({
  isMember,
  isAwaiting,
  isInvited,
});
const stranger = { isMember: false, isAwaiting: false, isInvited: false };

test('joining and leaving a public group shows at once and is announced', async () => {
  const group = await fetchGroup(2);
  const sent = group.join();
  expect(group.isMember).toBe(true);
  await sent;
  expect(sandbox.state.groups.get(group.guid).members.has(ada)).toBe(true);
  await group.leave();
  expect(sandbox.state.groups.get(group.guid).members.has(ada)).toBe(false);
  expect([joined.mock.calls, left.mock.calls]).toEqual([[[group]], [[group]]]);
});

test('every model of the group shows what the viewer has made of it since it was read', async () => {
  const group = await fetchGroup(2);
  // This model has only a guid and never read a membership, so what it shows comes from the change
  // made through `group`.
  const listed = GroupModel.create({ guid: group.guid });
  await group.join();
  expect(listed.isMember).toBe(true);
  const isRepaired = sandbox.faults.add({ path: 'api/v1/groups/membership/*', status: 500 });
  const refused = group.leave();
  expect(listed.isMember).toBe(false);
  await refused;
  expect(listed.isMember).toBe(true);
  isRepaired();

  sandbox.state.groups.leave(ada, group.guid);
  // Ada left on the server alone. Only the model that takes the new record follows; `group` keeps
  // showing its join.
  listed.update(await listed.fetchRecord());
  expect([listed.isMember, group.isMember]).toEqual([false, true]);
});

test('whoever joins or leaves counts, wherever the group is shown', async () => {
  const group = await fetchGroup(2);
  const listed = GroupModel.create(await group.fetchRecord());
  const counts = () => [group, listed].map(({ membersCount }) => membersCount);
  const sent = group.join();
  // Linus makes 1 and Ada 2. The number stays 2 after the answer, so the same join is not added a
  // second time.
  expect(counts()).toEqual([2, 2]);
  await sent;
  expect(counts()).toEqual([2, 2]);
  await listed.leave();
  expect(counts()).toEqual([1, 1]);

  jest.spyOn(console, 'error').mockImplementation();
  sandbox.faults.add({ path: 'api/v1/groups/membership/*', status: 500 });
  await group.join();
  expect(counts()).toEqual([1, 1]);

  const { guid } = sandbox.state.members.lookUp('hana')!;
  sandbox.state.groups.join(guid, group.guid);
  // Puts the reading clearly after the last change, as times are kept in whole milliseconds. Hana
  // is then counted by `listed`, which read again, and not by `group`.
  await delay(5);
  await listed.reload();
  expect(counts()).toEqual([1, 2]);
});

test('whoever joins a group whose size came as text is one more, not ten times as many', async () => {
  const group = await fetchGroup(2);
  // Added as text, '12' and 1 would give '121'; the count has to become a number first.
  group.update({ 'members:count': '12' });
  await group.join();
  expect(group.membersCount).toBe(13);
});

test('what was read before the viewer joined does not put them out again', async () => {
  const group = await fetchGroup(2);
  const older = await group.fetchRecord();
  // The join finishes while `reload` is waiting, and the record that then arrives was read before
  // it. Its time of arrival is therefore later than the join and cannot tell that its contents are
  // older.
  jest.spyOn(group, 'fetchRecord').mockImplementation(async () => {
    await group.join();
    await delay(5);
    return older;
  });
  await group.reload();
  expect(group.isMember).toBe(true);
});

test('who leaves while the group is still being joined has left', async () => {
  const group = await fetchGroup(2);
  const listed = GroupModel.create({ guid: group.guid });
  const path = 'api/v1/groups/membership/*';
  // Holds the join for 100 ms so that the leave is asked for meanwhile, through the other model.
  // If both ran side by side, the late join would make Ada a member again.
  sandbox.faults.add({ path, method: 'PUT', delay: 100, times: 1 });
  await Promise.all([group.join(), listed.leave()]);
  expect(sandbox.state.groups.get(group.guid).members.has(ada)).toBe(false);
  expect([group.isMember, listed.isMember]).toEqual([false, false]);
});

test('who changes their mind while nothing gets through is where they were', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const group = await fetchGroup(2);
  sandbox.faults.add({ path: 'api/v1/groups/membership/*', status: 500 });
  await Promise.all([group.join(), group.leave()]);
  expect(group.isMember).toBe(false);
});

test('a private group is asked, and can be asked no more', async () => {
  const group = await fetchGroup(0);
  await group.join();
  expect(flags(group)).toEqual({ ...stranger, isAwaiting: true });
  await group.cancelRequest();
  expect(sandbox.state.groups.get(group.guid).awaiting.has(ada)).toBe(false);
  expect(joined).not.toHaveBeenCalled();
});

test('a private group that lets the viewer in at once does so for all its models', async () => {
  const group = await fetchGroup(0);
  const listed = GroupModel.create({ guid: group.guid });
  sandbox.state.groups.get(group.guid).members.set(ada, 'member');
  await group.join();
  expect([group, listed].map(flags)).toEqual(Array(2).fill({ ...stranger, isMember: true }));
});

test('a request that went through stays, even if the group cannot be read again', async () => {
  const group = await fetchGroup(0);
  // Added after the first reading, and for the group's own path only: the request itself still
  // gets through.
  sandbox.faults.add({ path: 'api/v1/groups/group/*', status: 500 });
  await group.join();
  expect(group.isAwaiting).toBe(true);
});

test('an invitation is accepted or declined', async () => {
  const accepted = await fetchGroup(0, true);
  await accepted.acceptInvitation();
  expect(flags(accepted)).toEqual({ ...stranger, isMember: true });
  expect(joined).toHaveBeenCalledWith(accepted);

  const declined = await fetchGroup(0, true);
  await declined.declineInvitation();
  expect(flags(declined)).toEqual(stranger);
  expect(sandbox.state.groups.get(declined.guid).invited.has(ada)).toBe(false);
});

test.each([
  ['join', {}, stranger],
  ['leave', { 'is:member': true }, { ...stranger, isMember: true }],
  ['acceptInvitation', { 'is:invited': true }, { ...stranger, isInvited: true }],
  ['declineInvitation', { 'is:invited': true }, { ...stranger, isInvited: true }],
  ['cancelRequest', { 'is:awaiting': true }, { ...stranger, isAwaiting: true }],
] as const)('a refusal to %s leaves things as they were', async (operation, before, after) => {
  jest.spyOn(console, 'error').mockImplementation();
  sandbox.faults.add({ path: 'api/v1/groups/*', status: 500 });
  // Changes are shared by guid, so each operation gets a guid of its own and cannot inherit
  // another case's result. The operations resolve in spite of the refusal, and no event is sent.
  const group = GroupModel.create({ guid: `refused to ${operation}`, ...before });
  await group[operation]();
  expect(flags(group)).toEqual(after);
  expect(joined).not.toHaveBeenCalled();
  expect(left).not.toHaveBeenCalled();
});
