import { act, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { SAMPLE_PASSWORD } from '../../../sandbox/data/members';
import { sandboxFor } from '../../../testing/sandboxFor';
import NotificationsBadge from './NotificationsBadge';

const push = { registerToken() {}, deleteToken() {}, setBadgeCount() {}, clearNotifications() {} };
serviceLocator.register('push', () => push as never);

const sandbox = sandboxFor('ada');
afterAll(() => queryClient.clear());

test('whoever has to sign in again sees at once that there is something new', async () => {
  sandbox.faults.endSessions();
  render(
    <QueryProvider>
      <StoresProvider>
        <NotificationsBadge />
      </StoresProvider>
    </QueryProvider>,
  );
  await waitFor(() => expect(serviceLocator.session.sessionExpired).toBe(true));
  expect(screen.queryByTestId('alert')).toBeNull();
  await act(() => serviceLocator.resolve('auth').login('ada', SAMPLE_PASSWORD));
  await screen.findByTestId('alert');
  screen.unmount();
});
