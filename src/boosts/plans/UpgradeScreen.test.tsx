/*
 * Buys plans on UpgradeScreen against a sandbox server and checks what is charged, when nothing
 * may be charged, and which plans are listed. A member exists twice here: as the server's record
 * in sandbox.state and as the app's copy in the session, and the tests change one or the other to
 * play out late news. Wires recorded by the sandbox show whether money was sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { NETWORK_CHANNELS } from '../../../sandbox/data/network';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import UpgradeScreen from './UpgradeScreen';

jest.mock('@/platform/cardPayments', () => ({ startCardPayments: () => Promise.resolve() }));
// Each payment is confirmed at once, so a press on the join button runs straight through to the
// payment.
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: () => Promise.resolve(true) }));

const sandbox = sandboxFor();
const toasts = collectToasts();
const ada = () => sandbox.state.members.lookUp('ada')!.guid;
const getMember = () => serviceLocator.session.getUser();
afterEach(() => jest.restoreAllMocks());

test('an open screen that is asked for the other plan sells that one', async () => {
  sandbox.state.cards.add(ada(), 'visa');
  const onComplete = jest.fn();
  const { navigation, getScreen } = renderOnStack(UpgradeScreen, { onComplete });
  await screen.findByText('Monthly · $7 / month');
  // The params change on a screen that is already mounted, so the store has to load again for the
  // other plan instead of keeping the $7 price.
  act(() => navigation.setParams({ pro: true }));
  await screen.findByText('Monthly · $60 / month');
  // The payment carries the id of the selected card, so the press waits until the card is listed.
  await screen.findByText(/^VISA ending in/);
  fireEvent.press(screen.getByText('Join Velms Pro'));
  await waitFor(() => expect(getScreen()).toBe('Second'));
  expect(onComplete).toHaveBeenCalledTimes(1);
  expect(serviceLocator.session.getUser().pro).toBe(true);
  expect(sandbox.state.wires.of(ada())[0]).toMatchObject({
    receiver_guid: NETWORK_CHANNELS.pro,
    amount: 60,
    method: 'usd',
    recurring: true,
  });
});

// The first row changes the app's copy only, as a late payment would. The second changes the
// server's record only, which the app learns of by loading the user before it pays.
test.each([
  ['whose payment arrives after its screen was left', () => getMember().toggleZuro()],
  ['that was bought on another device', () => (sandbox.state.members.get(ada()).zuro = true)],
])('a plan %s is not sold again', async (_what, buy) => {
  const onComplete = jest.fn();
  sandbox.state.cards.add(ada(), 'visa');
  const { getScreen } = renderOnStack(UpgradeScreen, { onComplete });
  await screen.findByText(/^VISA ending in/);
  const before = sandbox.state.wires.of(ada()).length;
  act(() => void buy());
  fireEvent.press(screen.getByText('Join Velms Zuro'));
  await waitFor(() => expect(getScreen()).toBe('Second'));
  expect(onComplete).toHaveBeenCalledTimes(1);
  expect(sandbox.state.wires.of(ada())).toHaveLength(before);
  // Either row ends with the app's member holding the plan, so it is switched off again.
  act(() => getMember().toggleZuro());
});

// A price of 0 means not for sale in that currency. Dollars leave the yearly plan, shown as 50 /
// 12 = 4.17 a month. Tokens leave the lifetime plan: the monthly one has a token price of 5 but
// recurs, so it is not listed.
test('each plan is sold for what it has a price in, and what recurs for dollars only', async () => {
  await serviceLocator.config.update();
  jest.spyOn(serviceLocator.config, 'getSettings').mockReturnValue({
    ...serviceLocator.config.getSettings()!,
    upgrades: {
      zuro: {
        monthly: { usd: 0, tokens: 5 },
        yearly: { usd: 50, tokens: 0 },
        lifetime: { usd: 0, tokens: 2500 },
      },
    },
  } as never);
  renderOnStack(UpgradeScreen);
  const countPlans = () => screen.getAllByRole('radio').length;
  await screen.findByText('Annually · $4.17 / month (billed annually $50)');
  expect(countPlans()).toBe(1);
  fireEvent.press(screen.getByRole('switch'));
  await screen.findByText('Lifetime membership · 2500 VELMS');
  expect(countPlans()).toBe(1);
  expect(toasts).toEqual([]);
});
