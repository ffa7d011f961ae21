/*
 * Mounts the whole screen against a sandbox server and pulls the list down twice: first with new
 * posts waiting, then with the feed request failing. The second pull builds on the posts that the
 * first one has loaded.
 */
import '@shopify/flash-list/jestSetup';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { RefreshControl } from 'react-native';

import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { addMember, addPosts } from '../../../testing/addPosts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import NewsfeedScreen from './NewsfeedScreen';

const MockActivity = ({ entity }: { entity: ActivityModel }) => <MText>{entity.message}</MText>;
// Jest lifts this call above the constant before it and allows the reference because the name
// begins with "Mock". The arrow function puts off reading it until a post is rendered, when it has
// its value.
jest.mock('@/posts/activity/Activity', () => ({
  Activity: (props: { entity: ActivityModel }) => <MockActivity {...props} />,
}));

const FEED = 'api/graphql';

const sandbox = sandboxFor('ada');

const Tested = (props: ComponentProps<typeof NewsfeedScreen>) => (
  <QueryProvider>
    <StoresProvider>
      <NewsfeedScreen {...props} />
    </StoresProvider>
  </QueryProvider>
);

// A browser has no way to pull a list down.
test('who pulls the feed down sees what is new, also in the network and above the posts', async () => {
  const reader = addMember(sandbox.state);
  const author = addMember(sandbox.state);
  // The posts below reach the reader's feed through this subscription.
  sandbox.state.members.subscribe(reader, author, true);
  await signIn(sandbox.state.members.get(reader).username);
  addPosts(sandbox.state, 3, author);
  renderOnStack(Tested);
  await screen.findByText('Post 2');
  const pull = () => act(() => fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh'));

  addPosts(sandbox.state, 5, author);
  // Without this, the requests of the first load could meet the expectation below.
  sandbox.requests.length = 0;
  pull();
  await screen.findByText('Post 4');
  // Other requests may be among them, in whatever order, so only a missing one of the three fails
  // the test.
  await waitFor(() =>
    expect(sandbox.requests.map(({ path }) => path)).toEqual(
      expect.arrayContaining([FEED, 'api/v1/velms/config', 'api/v2/feeds/subscribed/activities']),
    ),
  );

  // The error must appear beside the posts that are already loaded, not in their place.
  sandbox.faults.add({ path: FEED, status: 500 });
  pull();
  await screen.findByText("Can't load.");
  expect(screen.getByText('Post 4')).toBeTruthy();
});
