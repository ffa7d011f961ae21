/*
 * Tests what may be done about the members of a group: which actions a role gets, who has a menu
 * in the list, how a kick runs and how the menu is titled. The first and the last work on models
 * built by hand, while the two between load a group from a sandbox in which mateo is the viewer.
 * Alerts are mocked, so the kick is confirmed by calling the button's handler.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';
import { showAlert } from '@/platform/alert';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';
import { GroupMembersList } from './GroupMembersList';
import { GroupScreenContextProvider } from './GroupScreenContextProvider';
import { getMemberActions, memberMenuPress } from './memberMenuPress';
import { GroupMembersStore } from './useGroupMembersStore';

jest.mock('@/platform/alert');

const sandbox = sandboxFor('mateo');

type Role = 'owner' | 'moderator' | 'member' | 'stranger';
/**
 * An owner or a moderator is a member too, and a stranger has all three flags false. The same
 * flags describe the viewer when set on the group and the target when set on the user.
 */
const flags = (role: Role) => ({
  'is:owner': role === 'owner',
  'is:moderator': role === 'moderator',
  'is:member': role !== 'stranger',
});
const groupFor = (viewer: Role) => GroupModel.create({ guid: '1', ...flags(viewer) });

// The order counts as well, since toEqual compares the titles one by one.
test.each<[viewer: Role, target: Role, actions: string[]]>([
  ['owner', 'owner', ['Remove as Admin']],
  ['owner', 'moderator', ['Remove as Moderator']],
  ['owner', 'member', ['Make Admin', 'Make Moderator', 'Kick', 'Ban']],
  ['moderator', 'owner', []],
  ['moderator', 'moderator', []],
  ['moderator', 'member', ['Kick', 'Ban']],
  ['member', 'owner', []],
  ['member', 'moderator', []],
  ['member', 'member', []],
  ['stranger', 'owner', []],
  ['stranger', 'moderator', []],
  ['stranger', 'member', []],
])('what a group lets its %s do about a %s', (viewer, target, expected) => {
  const group = groupFor(viewer);
  const member = UserModel.create({ guid: '2', ...flags(target) });
  const actions = getMemberActions(member, group, new GroupMembersStore(group));
  expect(actions.map(({ title }) => title)).toEqual(expected);
});

async function loadGroup() {
  const { guid } = sandbox.state.groups.search('Sourdough')[0]!;
  return GroupModel.create(await serviceLocator.resolve('groups').loadEntity(guid));
}

test('members have a menu for others who look after the group', async () => {
  const group = await loadGroup();
  const { members } = sandbox.state.groups.get(group.guid);
  // Set before the render, so that the list is loaded with a second owner. The step below needs
  // one, as a moderator gets no menu for an owner.
  members.set(sandbox.state.members.lookUp('hana')!.guid, 'owner');
  render(
    <GroupScreenContextProvider group={group}>
      <GroupMembersList group={group} />
    </GroupScreenContextProvider>,
    { wrapper: InScreen },
  );
  await screen.findByText('@ada');
  // The menu button is labelled with the username and its @, so a row without a menu is not found
  // by that label.
  const hasMenu = (username: string) => screen.queryByLabelText(`@${username}`) !== null;
  expect(['mateo', 'hana', 'ada'].map(hasMenu)).toEqual([false, true, true]);

  // As a moderator, mateo loses the menu for hana, an owner, and keeps the one for ada. His own
  // row has none in any role.
  act(() => void group.update({ 'is:owner': false, 'is:moderator': true }));
  expect(['mateo', 'hana', 'ada'].map(hasMenu)).toEqual([false, false, true]);
  act(() => void group.update({ 'is:moderator': false }));
  expect(['mateo', 'hana', 'ada'].map(hasMenu)).toEqual([false, false, false]);
});

test('a member is only kicked once that is confirmed', async () => {
  const group = await loadGroup();
  const store = new GroupMembersStore(group);
  await store.loadMore();
  const member = store.members.entities.find(({ username }) => username === 'sam')!;
  const kick = getMemberActions(member, group, store).find(({ title }) => title === 'Kick')!;
  void kick.onPress();
  const isIn = () => sandbox.state.groups.get(group.guid).members.has(member.guid);
  expect(isIn()).toBe(true);
  // The buttons are the third argument of the alert, and the second of them confirms.
  const [, , [, yes] = []] = jest.mocked(showAlert).mock.lastCall!;
  yes!.onPress!();
  // Meanwhile the row has a spinner in place of the menu.
  expect([...store.moderated]).toEqual([member.guid]);
  await waitFor(() => expect(isIn()).toBe(false));
  await waitFor(() => expect(store.members.entities).not.toContain(member));
});

// A title has at most 25 characters, dots included. The name with Göteborg has just 25 and stays
// whole; with Gothenburg it has 27, and the cut falls back to the end of a word. A single long
// word is cut after 22 letters, and without a name the username is used.
test.each([
  [null, 'ada'],
  ['Ada Lindqvist of Göteborg', 'Ada Lindqvist of Göteborg'],
  ['Ada Lindqvist of Gothenburg', 'Ada Lindqvist of...'],
  ['Ada Lindqvist of Turku and Malmö', 'Ada Lindqvist of Turku...'],
  ['Rhabarberbarbarabarbarenbarbier', 'Rhabarberbarbarabarbar...'],
])('the menu is called after the member: %s', (name, title) => {
  const group = groupFor('owner');
  const member = UserModel.create({ guid: '2', name, username: 'ada' });
  memberMenuPress(member, group, new GroupMembersStore(group));
  expect(screens.push).toHaveBeenLastCalledWith('BottomSheet', expect.objectContaining({ title }));
});
