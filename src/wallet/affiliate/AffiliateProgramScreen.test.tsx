/*
 * Opens the affiliate screen for the member ada against a sandbox and checks the total, the copied
 * links and the invitation by mail. Replies are bent through sandbox.faults, while the clipboard
 * and Linking are watched with spies.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Linking } from 'react-native';

import { APP_URI } from '@/foundation/config/constants';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import * as clipboard from '@/platform/clipboard';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import AffiliateProgramScreen from './AffiliateProgramScreen';

const sandbox = sandboxFor('ada');
const toasts = collectToasts();

/**
 * The total comes from a query, so the screen needs the provider around it.
 */
const open = () =>
  renderOnStack((props: ComponentProps<typeof AffiliateProgramScreen>) => (
    <QueryProvider>
      <AffiliateProgramScreen {...props} />
    </QueryProvider>
  ));

// The query client is shared by the whole module. Without clearing it, the reply of one case could
// still be there when the next one expects a dash.
afterEach(() => {
  queryClient.clear();
});

// A missing amount in a good reply counts as nothing earned, "$0", whereas a failed request leaves
// the dash. 12.5 is shown as it came, without a second decimal.
test.each([
  [{ status: 200, body: { amount_usd: 12.5 } }, '$12.5'],
  [{ status: 200, body: {} }, '$0'],
  [{ status: 500 }, '-'],
])('after the reply %j the total is %s', async (reply, total) => {
  sandbox.faults.add({ path: 'api/v3/referrals/metrics', ...reply });
  open();
  expect(screen.getByTestId('totalEarnings')).toHaveTextContent('-');
  // The dash is there before the reply too, so the case with status 500 would pass at once if the
  // test didn't first wait for the request to end.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  await waitFor(() => expect(screen.getByTestId('totalEarnings')).toHaveTextContent(total));
});

test('each link names the member', async () => {
  const copy = jest.spyOn(clipboard, 'setClipboard');
  open();
  fireEvent.press(screen.getByText('Refer and earn'));
  for (const name of ['Velms+', 'Boost', 'Velms Pro', 'Copy link']) {
    fireEvent.press(await screen.findByText(name));
  }
  // In the order of the presses: three links with a path, then the one without.
  expect(copy.mock.calls.map(([link]) => link)).toEqual([
    `${APP_URI}zuro?referrer=ada`,
    `${APP_URI}boost/boost-console?referrer=ada`,
    `${APP_URI}pro?referrer=ada`,
    `${APP_URI}?referrer=ada`,
  ]);
  expect(toasts).toEqual(Array(4).fill('Link copied to clipboard'));
});

// The rejected promise stands for a phone that can't open the address.
test('an invitation goes out by mail, and nothing breaks without a mail program', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No mail program'));
  open();
  fireEvent.press(screen.getByText('Invite and earn'));
  fireEvent.press(await screen.findByText('Email'));
  expect(openURL).toHaveBeenCalledWith(`mailto:?body=${APP_URI}?referrer=ada`);
});
