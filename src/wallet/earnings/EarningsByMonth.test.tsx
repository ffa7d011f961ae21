/*
 * Renders a month's earnings against a sandbox that answers the request with prepared bodies, and
 * checks the text on the screen. The wallet store is shared by the tests, while each rendering
 * gets a fresh tab store that is loaded beforehand. Covered are both currencies, the upgrade line
 * and a month that fails to load.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createStores } from '@/models/stores/createStores';
import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createTokensTabStore } from '../createTokensTabStore';
import { createWalletStore } from '../createWalletStore';
import type { EarningsCurrency } from './EarningsAccordion';
import { EarningsByMonth } from './EarningsByMonth';

const sandbox = sandboxFor('ada');
const { wallet } = createStores({ wallet: createWalletStore }).stores;
const EARNINGS = 'api/v3/monetization/earnings/overview';

/**
 * Chosen for the edges: a source with parts, one without tokens and with negative dollars that
 * must show as 0, and one without an id that must not show.
 */
const earnings = [
  {
    id: 'partner',
    amount_tokens: '12500000000000000000',
    amount_usd: 40.5,
    items: [{ id: 'referral', amount_tokens: '125000000000000000', amount_usd: 0.25 }],
  },
  { id: 'wire', amount_usd: -1 },
  { id: '', amount_usd: 7 },
];

// A fault left over from one test could answer the requests of the next.
beforeEach(() => sandbox.faults.clear());

async function show(currencyType: EarningsCurrency) {
  const store = createTokensTabStore(wallet);
  await store.loadEarnings(store.earningsSelectedDate);
  render(<EarningsByMonth currencyType={currencyType} store={store} />, { wrapper: InScreen });
  return store;
}

test.each<[EarningsCurrency, string[], string]>([
  ['tokens', ['12.5 tokens', '0 tokens'], '0.125 tokens'],
  ['usd', ['$40.5', '$0'], '$0.25'],
])('each source has its amount in %s, and its parts', async (currency, totals, part) => {
  sandbox.faults.add({ path: EARNINGS, status: 200, body: { earnings } });
  await show(currency);
  for (const total of totals) screen.getByText(total);
  // Three entries come in, but the one without an id is dropped, so two closed headers remain.
  expect(screen.getAllByRole('button', { expanded: false })).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: 'Revenue Share' }));
  screen.getByText('Referral');
  screen.getByText(part);
});

test('revenue is shared with members of a plan, and whoever buys one is no longer asked to', async () => {
  sandbox.faults.add({ path: EARNINGS, status: 200, body: { earnings } });
  const user = serviceLocator.session.getUser();
  // Both plans are taken away first, so the line starts by offering both, whatever the user had.
  runInAction(() => Object.assign(user, { zuro: false, pro: false }));
  await show('usd');
  screen.getByText('Upgrade to zuro or pro');
  act(() => user.toggleZuro());
  screen.getByText('Upgrade to pro');
  act(() => user.togglePro());
  expect(screen.queryByText(/Upgrade/)).toBeNull();
});

test('another month shows nothing of the one before while it cannot be loaded', async () => {
  sandbox.faults.add({ path: EARNINGS, status: 200, body: { earnings }, times: 1 });
  const store = await show('usd');
  screen.getByText('$40.5');
  // No month is longer than 31 days, so this lands in an earlier one from any day: 31 March gives
  // 28 February.
  const ago = new Date(store.earningsSelectedDate.getTime() - 31 * 86_400_000);
  sandbox.faults.add({ path: EARNINGS, status: 500, times: 1 });
  await act(() => {
    store.monthPickerOnConfirm(ago);
    return store.loadEarnings(store.earningsSelectedDate);
  });
  const again = screen.getByRole('button', { name: 'Try again' });
  expect(screen.queryByText('$40.5')).toBeNull();
  fireEvent.press(again);
  // The failure was set for one request, so the retry brings a list again.
  await screen.findByText('Velms Pay');
});
