/*
 * Checks payment titles as plain text, then cancels a recurring payment and the Pro plan through
 * the rendered screens. A sandbox stands for the server: tests add faults to it, press buttons,
 * and compare what is shown with the state it holds. The sandbox, its members and the list of
 * toasts are shared by the whole file, so a test that changes a payment has to put it right for
 * the next.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RecurringPayment } from '@/models/services/PaymentService';
import { QueryProvider } from '@/network/queries/QueryProvider';
import type { FaultRule } from '../../../sandbox/faults';
import { collectToasts } from '../../../testing/collectToasts';
import { InScreen } from '../../../testing/InScreen';
import { renderOnStack } from '../../../testing/renderOnStack';
import { sandboxFor } from '../../../testing/sandboxFor';
import CancelProScreen from './CancelProScreen';
import { describePayment } from './describePayment';
import RecurringPayments from './RecurringPayments';

// Every question is answered with yes at once, so a press on a cancel button goes straight on to
// the request.
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: async () => true }));

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const find = (name: string) => sandbox.state.members.lookUp(name)!;

beforeEach(() => jest.spyOn(serviceLocator.log, 'exception').mockReturnValue());

const ines = { guid: '7', type: 'user', username: 'ines' };

// Each row overrides some fields of a payment of 200 US cents to a user. 2e11 of the smallest
// token unit is 0.0000002 tokens and must not come out as 2e-7; an empty amount counts as 0.
test.each<[Partial<RecurringPayment>, string]>([
  [{ payment_method: 'tokens', amount: '2500000000000000000' }, 'Wire @ines 2.5 Tokens'],
  [{ payment_method: 'tokens', amount: 2e11 }, 'Wire @ines 0.0000002 Tokens'],
  [{ payment_method: 'usd', amount: 250 }, 'Wire @ines 2.5 USD'],
  [{ payment_method: 'money', amount: '123456' }, 'Wire @ines 1234.56 USD'],
  [{ payment_method: 'points', amount: '' }, 'Wire @ines 0 Points'],
  [{ payment_method: 'shells', amount: 5 }, 'Wire @ines 0 '],
  [{ entity: { guid: '8', type: 'group', ownerObj: ines } }, 'Wire @ines 2 USD'],
  [{ entity: undefined }, 'Wire @ 2 USD'],
])('%j reads "%s"', (fields, title) => {
  const payment = { id: '1', guid: '1', plan_id: 'wire', payment_method: 'usd', amount: 200 };
  // The row's fields are spread last, so that a row with an undefined entity really removes the
  // default one.
  expect(describePayment({ ...payment, entity: ines, ...fields })).toBe(title);
});

test.each<[string, Partial<FaultRule> | undefined, boolean]>([
  ['done', undefined, false],
  ['refused', { status: 400, body: { status: 'error', message: 'Not now' } }, true],
  ['lost before it arrived', { drop: true }, true],
  ['done, with the answer lost', { loseAnswer: true }, false],
  ['done, and refused a second time', { status: 404 }, false],
])('a payment that is cancelled shows as the server has it: %s', async (_, fault, isKept) => {
  const { guid } = sandbox.state.wires.send(find('ada').guid, find('ines').guid, {
    method: 'usd',
    amount: 5,
    recurring: true,
  });
  const path = 'api/v1/payments/subscriptions*';
  // The first load of the list fails once, so the payment only appears after a press on "Try
  // again".
  sandbox.faults.add({ path, method: 'GET', status: 500, times: 1 });
  render(
    <QueryProvider>
      <RecurringPayments />
    </QueryProvider>,
    { wrapper: InScreen },
  );
  fireEvent.press(await screen.findByRole('button', { name: 'Try again' }));
  const row = await screen.findByRole('button', { name: 'Cancel: Wire @ines 5 USD' });
  // The fault is used up by one DELETE. A second request would get through and cancel a payment
  // that the row expects to be kept.
  if (fault) sandbox.faults.add({ path, method: 'DELETE', times: 1, ...fault });
  // It was cancelled on another device.
  if (fault?.status === 404) sandbox.state.wires.cancel(find('ada').guid, guid);
  fireEvent.press(row);
  // The second press comes at once, and must neither add a toast nor change the outcome.
  fireEvent.press(row);
  const outcome = isKept ? 'Wire @ines 5 USD' : "You don't have any recurring subscription";
  await screen.findByText(outcome);
  expect(toasts).toHaveLength(isKept ? 1 : 0);
  expect(sandbox.state.wires.get(guid).recurring).toBe(isKept);
  // The rows share the sandbox. A payment left over from a refused row would give the next row two
  // buttons of the same name, and findByRole accepts just one.
  sandbox.state.wires.get(guid).recurring = false;
});

test('who cancels the Pro plan keeps it until it ends, and hears if it was not cancelled', async () => {
  find('ada').pro = true;
  // The plan is set both in the sandbox and on the signed-in user, because the hook compares the
  // two after cancelling.
  serviceLocator.session.getUser().pro = true;
  const { getScreen } = renderOnStack(CancelProScreen);
  await screen.findByText(/^You still have Velms Pro until \d+:\d\d[ap]m on /);
  const button = screen.getByRole('button', { name: 'Cancel Subscription' });
  sandbox.faults.add({ path: 'api/v2/pro', method: 'DELETE', status: 500, times: 1 });
  fireEvent.press(button);
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(getScreen()).toBe('Tested');

  await new Promise((resolve) => setTimeout(resolve, 400));
  fireEvent.press(button);
  await waitFor(() => expect(getScreen()).toBe('Second'));
  // The subscription is gone, yet the member still counts as Pro, since the paid time has not run
  // out.
  await expect(serviceLocator.resolve('subscriptionPro').hasSubscription()).resolves.toBe(false);
  expect(serviceLocator.session.getUser().pro).toBe(true);
});
