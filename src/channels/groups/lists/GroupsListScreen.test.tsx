/*
 * Renders the list of a member's groups over a sandbox of the server, and checks how the managed
 * groups, the joined ones and the suggestions follow joining, leaving, failures and a return to
 * the screen. Each test opens the screen through `openWith`, which makes the groups, signs the
 * member in and renders. A fault that should hit the first load has to be added before that call.
 */
import '@shopify/flash-list/jestSetup';
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import type { ReactTestInstance } from 'react-test-renderer';

import { GroupModel } from '@/models/entities/GroupModel';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { addMember } from '../../../../testing/addPosts';
import { renderOnStack } from '../../../../testing/renderOnStack';
import { sandboxFor } from '../../../../testing/sandboxFor';
import { screens, signIn } from '../../../../testing/signIn';
import GroupsListScreen from './GroupsListScreen';

const sandbox = sandboxFor();

const Tested = (props: ComponentProps<typeof GroupsListScreen>) => (
  <QueryProvider>
    <GroupsListScreen {...props} />
  </QueryProvider>
);

/** The member looks after so many groups. Their owner, who could not leave them, is somebody else. */
async function openWith(groupCount: number) {
  const { groups, members } = sandbox.state;
  // Both are new at each call, so the groups made below are the only ones that the signed-in
  // member is in.
  const [owner, moderator] = [addMember(sandbox.state), addMember(sandbox.state)];
  for (let number = 1; number <= groupCount; number += 1) {
    const group = groups.create(owner, {
      name: `Club ${number}`,
      briefdescription: '',
      membership: 2,
      tags: [],
    });
    // This role puts the group among the managed ones, and into the joined ones as well.
    group.members.set(moderator, 'moderator');
  }
  // Comes after the groups are made, so that the first load finds them all.
  await signIn(members.get(moderator).username);
  return renderOnStack(Tested);
}

test('the first of the groups that the member manages stand above all that they are in', async () => {
  await openWith(5);
  await screen.findByText('Groups you manage');
  // With five groups, three stand in the section on top and all five in the list below it, which
  // makes eight.
  await waitFor(() => expect(screen.getAllByText(/^Club/)).toHaveLength(3 + 5));
  // The suggestions above have a button of that name too.
  fireEvent.press(screen.getAllByText('See more').at(-1)!);
  expect(screens.navigate).toHaveBeenCalledWith('GroupsManage');

  // Whoever leaves a group has left it in both lists.
  fireEvent.press(screen.getAllByText('Leave')[0]!);
  // One press takes away two of the eight buttons, since the group was in both lists. The section
  // on top goes from three to two and is not filled up with the next group.
  await waitFor(() => expect(screen.getAllByText('Leave')).toHaveLength(2 + 4));
});

test('a member of no group gets suggestions, and their group once they have joined one', async () => {
  await openWith(0);
  await screen.findByText('You are not in any groups at the moment');
  expect(screen.queryByText('Groups you manage')).toBeNull();
  const [join] = await screen.findAllByRole('button', { name: 'Join' });
  fireEvent.press(join!);
  await waitFor(() => expect(screen.queryByText(/^You are not in any groups/)).toBeNull());
  screen.getByText("Groups you've joined");
  await screen.findAllByText('Leave');

  // On another screen.
  const owner = addMember(sandbox.state);
  const { guid } = sandbox.state.groups.create(owner, {
    name: 'Choir',
    briefdescription: '',
    membership: 2,
    tags: [],
  });
  // Joins through a model made here, apart from the screen, which has to take in the new group
  // without a press on any button of its own.
  await act(() => GroupModel.create({ guid, membership: 2 }).join());
  await screen.findByText('Choir');
});

test('the managed groups that could not be loaded are there when the member comes back', async () => {
  const endFault = sandbox.faults.add({ path: 'api/v1/groups/member', status: 500 });
  const { navigation } = await openWith(1);
  // The fault still holds, so this try fails too and the button is there again.
  fireEvent.press(await screen.findByText(/Try again/));
  await screen.findByText(/Try again/);
  endFault();
  // The fault is over, but the retry is not pressed. Leaving for another screen and coming back
  // has to be enough to load the section.
  act(() => navigation.dispatch(StackActions.push('Second')));
  act(() => navigation.goBack());
  await screen.findByText('Groups you manage');
});

test('a failure can be scrolled to, however high the header is', async () => {
  const endFault = sandbox.faults.add({ path: 'api/v1/groups/member', status: 500 });
  await openWith(1);
  let view: ReactTestInstance | null = await screen.findByText(/Try again/);
  // Climbs from the button to the native scroll view around it. Without one the climb ends at the
  // root with `null`, and the check below fails.
  while (view && String(view.type) !== 'RCTScrollView') view = view.parent;
  expect(view).not.toBeNull();

  endFault();
  fireEvent.press(screen.getByText(/Try again/));
  await screen.findByText(/^Club/);
});
