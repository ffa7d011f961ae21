import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { sandboxFor } from '../../../testing/sandboxFor';
import { OnboardingOverlay } from './OnboardingOverlay';

sandboxFor('ada');

const open = () =>
  render(<OnboardingOverlay type="groups_memberships" />, { wrapper: QueryProvider });

test('explains a part of the app once', async () => {
  const first = open();
  expect(screen.queryByRole('header')).toBeNull();
  fireEvent.press(await screen.findByText('Got it'));
  await waitFor(() => expect(screen.toJSON()).toBeNull());
  first.unmount();

  // As after a restart: nothing is known, and nothing may flash until it is.
  queryClient.clear();
  open();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.toJSON()).toBeNull();
});
