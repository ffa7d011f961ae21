/*
 * Renders the screen with the memberships of the sandbox and checks how each price reads and where
 * the button leads.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { QueryProvider } from '@/network/queries/QueryProvider';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import TenantMembershipsScreen from './TenantMembershipsScreen';

const sandbox = sandboxFor('ada');

test('memberships have their price, and those sold elsewhere a way there', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const [, patron] = sandbox.state.memberships.offered();
  // Gives one membership a currency other than dollars, so that both ways of writing a price are
  // covered.
  patron!.priceCurrency = 'EUR';
  render(
    <QueryProvider>
      <InScreen>
        <TenantMembershipsScreen />
      </InScreen>
    </QueryProvider>,
  );
  await screen.findByText('$ 5.00 / month');
  expect(screen.getByText('EUR 90.00 / year')).toBeVisible();
  expect(screen.getByText('$ 500.00 / One-time payment')).toBeVisible();
  expect(screen.getAllByText('Not available on mobile')).toHaveLength(1);

  // The first button has to belong to the membership changed above, since its address is the one
  // expected below.
  const [joinPatron] = screen.getAllByText('Join Membership');
  await act(async () => void fireEvent.press(joinPatron!));
  expect(openURL.mock.calls).toEqual([[patron!.purchaseUrl]]);
});
