/*
 * Renders PaidButton and PaidInfo on one wallet store, so that both are checked against the same
 * cents and the same state before loading.
 */
import { render, screen } from '@testing-library/react-native';

import '@/registerServices';
import { createWalletStore } from '../createWalletStore';
import { PaidButton } from './PaidButton';
import { PaidInfo } from './PaidInfo';

const show = (walletStore = createWalletStore()) =>
  render(
    <>
      <PaidButton onPress={() => undefined} walletStore={walletStore} />
      <PaidInfo walletStore={walletStore} />
    </>,
  );

// Paid out is total less pending: 5250 - 1250 = 4000 cents, written as 40. The second row catches
// sums made in floating dollars, where 0.1 + 0.2 is 0.30000000000000004.
test.each([
  [1250, 5250, ['Unpaid 12.5', 'Total 40', '$12.5', '$40', '$52.5']],
  [10, 30, ['Unpaid 0.1', 'Total 0.2', '$0.1', '$0.2', '$0.3']],
])('%i of %i cents still to come are written as %j', (pending, total, texts) => {
  const walletStore = createWalletStore();
  walletStore.setStripeAccount({
    pendingBalance: { amount: pending },
    totalBalance: { amount: total },
  });
  show(walletStore);
  for (const text of texts) screen.getByText(text);
});

test('what is not known is no zero', () => {
  show();
  screen.getByText('Unpaid –');
  expect(screen.queryByText(/0/)).toBeNull();
});
