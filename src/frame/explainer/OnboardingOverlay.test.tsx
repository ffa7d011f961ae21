/*
 * Runs the overlay against a sandbox server, so that a dismissal passes through the real queries
 * and the mutation. Both tests share one queryClient, and each waits for its fetches to end before
 * it trusts that the header is absent.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { OnboardingOverlay } from './OnboardingOverlay';

const sandbox = sandboxFor('ada');

const open = (type = 'groups_memberships') =>
  render(
    <QueryProvider>
      <OnboardingOverlay type={type} />
    </QueryProvider>,
    { wrapper: InScreen },
  );

test('explains a part of the app once', async () => {
  const first = open();
  expect(screen.queryByRole('header')).toBeNull();
  fireEvent.press(await screen.findByText('Got it'));
  // It shows that it is under way.
  expect(screen.getByTestId('dismissButton')).toBeBusy();
  await waitFor(() => expect(screen.queryByRole('header')).toBeNull());
  first.unmount();

  // As after a restart: nothing is known, and nothing may flash until it is.
  queryClient.clear();
  // The header is also absent while the dismissal loads, so the check means something only once no
  // query is fetching.
  open();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.queryByRole('header')).toBeNull();
});

test('an answer from before does not bring it back', async () => {
  open('boost');
  const button = await screen.findByText('Got it');
  // Each later GetDismissal is answered with null, "not dismissed", after 200 ms. The refetch has
  // to start before the press: its late null would then overwrite the dismissal if useExplainer
  // did not cancel it.
  sandbox.faults.add({
    path: 'api/graphql',
    operation: 'GetDismissal',
    delay: 200,
    status: 200,
    body: { data: { dismissalByKey: null } },
  });
  void queryClient.refetchQueries({ queryKey: ['GetDismissal'] });
  fireEvent.press(button);
  await waitFor(() => expect(screen.queryByRole('header')).toBeNull());
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.queryByRole('header')).toBeNull();
});
