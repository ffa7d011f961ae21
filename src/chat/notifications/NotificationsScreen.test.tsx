import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { AnimatedFlashList } from '@/kit/lists/AnimatedFlashList';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';

import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { addMember } from '../../../testing/addPosts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import NotificationsScreen from './NotificationsScreen';

const push = { registerToken() {}, deleteToken() {}, setBadgeCount() {}, clearNotifications() {} };
serviceLocator.register('push', () => push as never);

const sandbox = sandboxFor('ada');
afterEach(() => queryClient.clear());

const Screen = (props: React.ComponentProps<typeof NotificationsScreen>) => (
  <QueryProvider>
    <StoresProvider>
      <NotificationsScreen {...props} />
    </StoresProvider>
  </QueryProvider>
);

test('a list whose next page is lost says so, and goes on when asked', async () => {
  const reader = addMember(sandbox.state);
  await signIn(sandbox.state.members.get(reader).username);
  for (let number = 1; number <= 20; number += 1) {
    const from = addMember(sandbox.state);
    sandbox.state.notifications.send({ type: 'subscribe', from, to: reader, about: reader });
  }
  renderOnStack(Screen);
  await waitFor(() => expect(screen.getAllByTestId('notification')).toHaveLength(15));
  sandbox.faults.add({ path: 'api/v3/notifications/list', drop: true, times: 1 });
  fireEvent(screen.UNSAFE_getByType(AnimatedFlashList), 'endReached');
  fireEvent.press(await screen.findByText('Try again'));
  await waitFor(() => expect(screen.getAllByTestId('notification')).toHaveLength(20));
  expect(screen.queryByText('Try again')).toBeNull();
  screen.unmount();
});

test('whoever reads on while the list is refreshed gets the news as well', async () => {
  const { members, notifications } = sandbox.state;
  const reader = addMember(sandbox.state);
  await signIn(members.get(reader).username);
  const subscribe = (name: string) => {
    const from = addMember(sandbox.state);
    members.get(from).name = name;
    notifications.send({ type: 'subscribe', from, to: reader, about: reader });
  };
  for (let number = 1; number <= 20; number += 1) subscribe(`Number ${number}`);
  for (const notification of notifications.of(reader)) notification.created_timestamp -= 60;
  renderOnStack(Screen);
  await screen.findByText(/^Number 1 /);
  screen.unmount();

  subscribe('Somebody new');
  sandbox.faults.add({ path: 'api/v3/notifications/list', delay: 200, times: 1 });
  renderOnStack(Screen);
  fireEvent(screen.UNSAFE_getByType(AnimatedFlashList), 'endReached');
  await screen.findByText(/^Somebody new/);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
});

test('whoever has to sign in again finds the list loaded', async () => {
  const { members, notifications } = sandbox.state;
  const reader = addMember(sandbox.state);
  const { username } = members.get(reader);
  await signIn(username);
  const from = addMember(sandbox.state);
  notifications.send({ type: 'subscribe', from, to: reader, about: reader });
  sandbox.faults.endSessions();
  renderOnStack(Screen);
  await screen.findByText('Try again');
  await act(() => serviceLocator.resolve('auth').login(username, SAMPLE_PASSWORD));
  await screen.findByTestId('notification');
});
