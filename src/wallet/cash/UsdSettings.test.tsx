/*
 * Drives UsdSettings against the sandbox server, from the button through the system's question to
 * the DELETE request. The alert is mocked, so a test answers by calling the handler of its second
 * button. Two of the tests change the signed-in member, once before the answer and once while the
 * request is under way, to show that neither reaches the next member.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { createStores } from '@/models/stores/createStores';
import { showAlert } from '@/platform/alert';
import { collectToasts } from '../../../testing/collectToasts';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { createWalletStore } from '../createWalletStore';
import { UsdSettings } from './UsdSettings';

jest.mock('@/platform/alert');

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const PROGRAM = { method: 'DELETE', path: 'api/v2/payments/stripe/connect' };

const find = (username: string) => {
  const { members, payoutAccounts } = sandbox.state;
  return payoutAccounts.find(members.lookUp(username)!.guid);
};

/** Has the system ask whether the member wants to leave. */
async function openQuestion() {
  const { members, payoutAccounts } = sandbox.state;
  // An account is opened just when there is none, so the helper works whether or not an earlier
  // test removed it.
  if (!find('ada')) payoutAccounts.open(members.lookUp('ada')!.guid, {});
  const { wallet } = createStores({ wallet: createWalletStore }).stores;
  await wallet.loadStripeAccount();
  renderOnStack(() => <UsdSettings walletStore={wallet} />);
  await screen.findByText('Update Your Details');
  fireEvent.press(screen.getByRole('button', { name: 'Leave Monetization Program' }));
  // The third argument of the alert holds its buttons; index 1 is the one that confirms, after
  // "no".
  const [, , buttons] = jest.mocked(showAlert).mock.lastCall!;
  return { wallet, sayYes: () => act(async () => buttons?.[1]?.onPress?.()) };
}

beforeAll(() => signIn('hana'));
beforeEach(() => signIn('ada'));

test('who has left has no account any more, though it cannot be looked up just then', async () => {
  const { wallet, sayYes } = await openQuestion();
  // Added after openQuestion has loaded the account, or that load would fail and there would be no
  // button to press.
  sandbox.faults.add({ method: 'GET', path: PROGRAM.path, status: 500 });
  // The delay keeps the request open long enough to see the button busy.
  sandbox.faults.add({ ...PROGRAM, delay: 100 });
  await sayYes();
  expect(screen.getByRole('button', { name: 'Leave Monetization Program' })).toBeBusy();
  await waitFor(() => expect(find('ada')).toBeUndefined());
  await waitFor(() => expect(wallet.wallet.cash.address).toBeNull());
});

test('a question to one member is not answered by another', async () => {
  const { sayYes } = await openQuestion();
  await act(() => signIn('hana'));
  // Emptied after the change of member, so that what is counted below comes from the late answer.
  sandbox.requests.length = 0;
  await sayYes();
  // Gives pending work one more turn, since a request that is never sent cannot be waited for.
  await act(async () => {});
  expect(sandbox.requests.filter(({ method }) => method === 'DELETE')).toEqual([]);
});

test('what one member was about to leave is no failure for the next', async () => {
  const { sayYes } = await openQuestion();
  sandbox.faults.add({ ...PROGRAM, delay: 1000 });
  await sayYes();
  // The request has to be on its way before the member changes; otherwise this would repeat the
  // test above.
  await waitFor(() => expect(sandbox.requests.at(-1)?.method).toBe('DELETE'));
  await act(() => signIn('hana'));
  await waitFor(() => expect(find('ada')).toBeUndefined());
  expect(toasts).toEqual([]);
});
