/*
 * Renders the balances against the sandbox server with a chart request that goes wrong once, then
 * presses the retry and checks that the chart ends with the member's balance.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { number } from '@/foundation/text/number';
import { createStores } from '@/models/stores/createStores';
import { InScreen } from '../../../../testing/InScreen';
import { sandboxFor } from '../../../../testing/sandboxFor';
import { createWalletStore } from '../../createWalletStore';
import { TokensBalance } from './TokensBalance';

const CHART = 'api/v2/analytics/dashboards/token';

const sandbox = sandboxFor('ada');
const { wallet } = createStores({ wallet: createWalletStore }).stores;

// The second case is a successful reply without metrics, which readPoints has to turn into a
// failure by itself.
test.each([
  ['fails', { status: 500 }],
  ['has no balances', { status: 200, body: { dashboard: { metrics: [] } } }],
])('the chart ends with the balance, also if the first answer %s', async (_, fault) => {
  // Used up by one request, so the retry gets the sandbox's own answer.
  sandbox.faults.add({ path: CHART, times: 1, ...fault });
  await wallet.getTokenAccounts();
  render(<TokensBalance navigation={{} as never} walletStore={wallet} />, { wrapper: InScreen });
  const { tokenLedger, members } = sandbox.state;
  // Rounds to six places and drops closing zeros: 1.500000 becomes 1.5.
  const balance = Number(tokenLedger.balance(members.lookUp('ada')!.guid).toFixed(6));
  // The same number has to stand both as the whole balance and as one of its parts.
  expect(screen.getAllByText(String(balance))).toHaveLength(2);

  fireEvent.press(await screen.findByText(/Try again/));
  const chart = await screen.findByRole('adjustable', { name: 'Wallet balance' });
  const text = new RegExp(`: ${number(balance, 0, 2)}$`);
  expect(chart).toHaveAccessibilityValue({ text });
  // The failed request and the retry: both must ask for the same metric and timespan.
  const asked = sandbox.requests.filter(({ path }) => path === CHART).slice(-2);
  for (const { query } of asked) {
    expect(query).toMatchObject({ metric: 'token_balance', timespan: '7d' });
  }
});
