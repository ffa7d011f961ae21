/*
 * Renders the whole group screen over a sandbox of the server and checks what a viewer sees of it:
 * a retry, a known group brought up to date, the remembered tab, a closed group and the list of
 * members. `find` looks a group up by name in the sandbox state, `open` renders the screen for it,
 * and `pullDown` tells which lists a refresh has asked for. Faults added to the sandbox make
 * chosen requests fail or wait.
 */
import '@shopify/flash-list/jestSetup';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit/promise/delay';
import type { ComponentProps } from 'react';
import { RefreshControl } from 'react-native';

import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { GroupModel } from '@/models/entities/GroupModel';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import GroupScreen from './GroupScreen';

/**
 * Draws just the message of a post, by which the tests find it.
 */
const MockActivity = ({ entity }: { entity: ActivityModel }) => <MText>{entity.message}</MText>;
// Jest lifts this call above the declarations and refuses outer variables in the factory unless
// their names begin with "mock", in any case. The arrow function puts off the use of
// `MockActivity` until something renders, when the constant is set.
jest.mock('@/posts/activity/Activity', () => ({
  Activity: (props: { entity: ActivityModel }) => <MockActivity {...props} />,
}));

// Nothing is laid out in a test.
jest.mock('@/platform/measureHeight', () => ({
  // Answers at once with a height of 100, so nothing has to wait for a layout.
  measureHeight: (_view: unknown, onMeasured: (height: number) => void) => onMeasured(100),
}));

const sandbox = sandboxFor('ada');

const Tested = (props: ComponentProps<typeof GroupScreen>) => (
  <QueryProvider>
    <GroupScreen {...props} />
  </QueryProvider>
);

const find = (name: string) => sandbox.state.groups.all().find((group) => group.name === name)!;

const open = (name: string, params: object = {}) =>
  renderOnStack(Tested, { guid: find(name).guid, ...params });

/** Answers what is loaded then. */
async function pullDown(): Promise<string[]> {
  // Emptied in place, so that the log afterwards holds what this refresh has asked for and nothing
  // from before.
  sandbox.requests.length = 0;
  await act(() => screen.UNSAFE_getAllByType(RefreshControl)[0]!.props.onRefresh());
  const isRefreshing = () =>
    screen.UNSAFE_getAllByType(RefreshControl).some(({ props }) => props.refreshing);
  await waitFor(() => expect(isRefreshing()).toBe(false));
  // A path such as `api/v1/groups/membership` splits into four parts, and the one at index 3,
  // `membership`, is answered. Another request answers its algorithm, say `latest`; without one it
  // gives an empty array, which `flatMap` drops.
  return sandbox.requests.flatMap(({ path, query }) => {
    if (path.startsWith('api/v1/groups/')) return path.split('/')[3]!;
    return (query as { algorithm?: string }).algorithm ?? [];
  });
}

test('a group that can not be loaded can be tried again', async () => {
  const { guid } = find('Sourdough & Co.');
  // `add` hands back the function that ends the fault, which is called before the second try.
  const mend = sandbox.faults.add({ path: `api/v1/groups/group/${guid}`, status: 500 });
  open('Sourdough & Co.');
  await screen.findByText(/Error Loading Groups/);
  mend();
  fireEvent.press(screen.getByText('Try again'));
  expect((await screen.findAllByText('Sourdough & Co.')).length).toBeGreaterThan(0);
});

test('a group that is known shows at once, and is brought up to date', async () => {
  const { guid } = find('Sourdough & Co.');
  // The model has an outdated name on purpose. `guid: undefined` overrides the guid that `open`
  // fills in, so the screen has the model alone to go by.
  const group = GroupModel.create({ guid, name: 'Flour & Co.' });
  open('Sourdough & Co.', { guid: undefined, group });
  expect(screen.getAllByText('Flour & Co.')).toHaveLength(2);
  await waitFor(() => expect(group.name).toBe('Sourdough & Co.'));
  expect(screen.getAllByText('Sourdough & Co.')).toHaveLength(2);
});

test('the tab that was chosen is open in the next group too, and refreshes alone', async () => {
  open('Sourdough & Co.');
  await screen.findByText(/Starter emergency|Grey water/);
  fireEvent.press(screen.getByText('Members'));
  await screen.findByText('Mateo Fuentes');
  // The state of the screen goes with it, so the next one can know the chosen tab only from
  // storage.
  screen.unmount();

  open('Night Sky Watchers');
  await screen.findByText('Grace Okafor');
  expect(await pullDown()).toEqual(['membership']);
  for (const tab of ['Latest', 'Top']) {
    fireEvent.press(screen.getByText(tab));
    expect(await pullDown()).toEqual([tab.toLowerCase()]);
  }
});

test('nobody sees into a closed group but its members, from the moment they are let in', async () => {
  open('Yarn & Yap');
  for (const tab of ['Latest', 'Top', 'Members']) {
    fireEvent.press(await screen.findByText(tab));
    await screen.findByText('This discussion is only available to group members.');
  }
  fireEvent.press(screen.getByText('Latest'));
  // Over a slow line the posts are asked for before the server knows of the new member.
  sandbox.faults.add({ path: 'api/v1/groups/invitations/*', delay: 200 });
  fireEvent.press(screen.getByText('Accept Invite'));
  await screen.findByText(/^Thursday at mine/);
});

test('the list of members has the viewer as long as they are one', async () => {
  open('Chess & Tea');
  fireEvent.press(await screen.findByText('Members'));
  await screen.findByText('@grace');
  fireEvent.press(screen.getByText('Join'));
  await screen.findByText('@ada');
  await waitFor(() => expect(screen.getByText('Leave')).toBeEnabled());
  // A press within `DOUBLE_TAP` of the last one may count as part of the same tap, so the test
  // lets that time pass before it leaves the group.
  await act(() => delay(DOUBLE_TAP));
  fireEvent.press(screen.getByText('Leave'));
  await waitFor(() => expect(screen.queryByText('@ada')).toBeNull());
});
