/*
 * Follows one search from typing to picking, through the real component and a sandbox server. It
 * covers the shortest query, the people left out of the results, a selection that outlasts a new
 * search, both ways to undo a pick, and a failed request. The steps build on each other, since the
 * selection carries over from one to the next.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { type ActionButtonProps, UserSearchAndSelect } from './UserSearchAndSelect';

const sandbox = sandboxFor('ada');
// What it keeps for later would keep the test from ending.
afterAll(() => queryClient.clear());

/**
 * Holds the usernames from the latest render of the button, which is how the test sees the
 * selection.
 */
let picked: string[] = [];
function Picked({ selectedUsers }: ActionButtonProps) {
  picked = selectedUsers.map(({ username }) => username);
  return null;
}

test('finds others from the third letter on, and keeps those who are picked', async () => {
  const { members } = sandbox.state;
  const register = (username: string) =>
    members.register({ username, email: `${username}@example.com`, password: 'Sandbox1!' }).guid;
  // Three members match "zeb": zebra, zebrano and, by her name, ada. The second is on the ignore
  // list and the third is signed in, so only zebra may be shown.
  register('zebra');
  const present = register('zebrano');
  members.lookUp('ada')!.name = 'Zebra Ada';
  render(
    <QueryProvider>
      <UserSearchAndSelect ActionButton={Picked} description="Try it" ignore={[present]} />
    </QueryProvider>,
    { wrapper: InScreen },
  );
  const type = (text: string) =>
    fireEvent.changeText(screen.getByLabelText('Search for people'), text);
  // Counts requests rather than results, to show that a short text sends nothing at all.
  const searches = () => sandbox.requests.filter(({ path }) => path.includes('search/suggest'));

  // Two letters are too few, so the description stays and no request goes out.
  type('ze');
  expect(screen.getByText('Try it')).toBeOnTheScreen();
  expect(searches()).toEqual([]);
  type('zeb');
  fireEvent.press(await screen.findByText('@zebra'));
  expect(screen.queryByText('@zebrano')).toBeNull();
  expect(screen.queryByText('@ada')).toBeNull();
  expect(picked).toEqual(['zebra']);

  // The text is empty again, but the description stays away because somebody is still picked.
  type('');
  expect(screen.queryByText('Try it')).toBeNull();
  type('mateo');
  fireEvent.press(await screen.findByText('@mateo'));
  expect(picked).toEqual(['zebra', 'mateo']);
  // By now zebra is not among the results, so the chip is the way to remove her.
  fireEvent.press(screen.getByLabelText('Remove zebra'));
  expect(picked).toEqual(['mateo']);
  // Pressing a selected row takes the pick back.
  fireEvent.press(screen.getByText('@mateo'));
  expect(picked).toEqual([]);

  // Fails one search. The text after it is new, so the answer cannot come from the cache.
  sandbox.faults.add({ path: 'api/v2/search/suggest', status: 500, times: 1 });
  type('linus');
  await waitFor(() => expect(screen.getByText('Error searching users')).toBeOnTheScreen());
});
