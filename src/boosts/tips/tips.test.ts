/*
 * Drives the tip store against a sandbox server and checks what was really paid, not just what the
 * form shows. Both questions are mocked to answer yes at once, and a test that needs another
 * answer replaces the mock. Faults added to the sandbox delay a request, lose its answer or drop
 * it. Payments are counted against a number taken beforehand, because the sandbox may already hold
 * some for the same member.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { confirm } from '@/kit/sheets/Confirm';
import { showAlert } from '@/platform/alert';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { createFabScreenStore } from './createFabScreenStore';
import type { Payee } from './WireStore';

jest.mock('@/platform/alert');
jest.mock('@/kit/sheets/Confirm', () => ({ confirm: jest.fn(() => Promise.resolve(true)) }));

const sandbox = sandboxFor();
const toasts = collectToasts();

const memberOf = (username: string) => sandbox.state.members.lookUp(username)!;
/**
 * Amounts paid to a member. The tests below take the one at index 0 for the latest.
 */
const paidTo = (username: string) =>
  sandbox.state.wires.of(memberOf(username).guid).map(({ amount }) => amount);

/** Answers yes to the system's question. */
beforeEach(() => {
  // Clearing forgets the calls but keeps the yes, while the reset below also removes an
  // implementation that a test has put in.
  jest.mocked(confirm).mockClear();
  jest.mocked(showAlert).mockReset();
  // Presses the first button that does not cancel. The error alert has an "ok" without a handler,
  // hence the optional call.
  jest
    .mocked(showAlert)
    .mockImplementation((_title, _message, buttons) =>
      buttons?.find(({ style }) => style !== 'cancel')?.onPress?.(),
    );
});

/**
 * The order matters: initialLoad sets the wire back to tokens, so the tab comes after it, and
 * getLastAmount needs the tab to find its key.
 */
function openTip(username: string, tab: 'tokens' | 'usd' = 'tokens') {
  const { guid } = memberOf(username);
  const owner: Payee = { guid, username, merchant: { service: 'stripe' } };
  const tip = createFabScreenStore();
  const goBack = jest.fn();
  const onComplete = jest.fn();
  tip.initialLoad(owner, onComplete, goBack);
  tip.setTab(tab);
  tip.getLastAmount();
  return { tip, goBack, onComplete };
}

// "12,50" and "1.2.3" fail the pattern, while "" and "0" pass it but are not above zero. "07" goes
// out as typed, since the text is never rewritten as a number.
test.each([
  ['', undefined],
  ['0', undefined],
  ['-1', undefined],
  ['abc', undefined],
  ['12,50', undefined],
  ['1,000.50', undefined],
  ['1e21', undefined],
  ['12.345', '12.345'],
  ['1.2.3', undefined],
  ['2.5', '2.5'],
  ['07', '07'],
])('an amount of "%s" is sent as %s', async (typed, sent) => {
  // Emptied because the search below takes the first POST it finds, which could be one from an
  // earlier case.
  sandbox.requests.length = 0;
  const { tip } = openTip('linus');
  tip.setAmount(typed);
  await tip.confirmSend();
  const payment = sandbox.requests.find(({ method }) => method === 'POST');
  expect((payment?.body as { amount?: string } | undefined)?.amount).toBe(sent);
  expect(tip.errors.amount).toBe(sent ? undefined : 'Invalid amount');
  // The amount is checked before anything is asked, so a wrong one never brings up the question.
  expect(confirm).toHaveBeenCalledTimes(sent ? 1 : 0);
});

// A comma is refused rather than dropped, and three decimals rather than rounded. The same
// "12.345" is a good amount in tokens.
test.each(['1,000', '12.345'])('%s dollars are not taken for another amount', async (typed) => {
  const { tip } = openTip('linus', 'usd');
  tip.setAmount(typed);
  await tip.confirmSend();
  expect(tip.errors.amount).toBe('Invalid amount');
});

test('who is about to tip sees their balance, though the first answer was lost', async () => {
  // The fault works once, so a second request gets its answer.
  sandbox.faults.add({ path: 'api/v2/blockchain/wallet/balance', loseAnswer: true, times: 1 });
  const { tip } = openTip('linus');
  expect(tip.walletBalance).toBeUndefined();
  await tip.getWalletBalance();
  const held = sandbox.state.tokenLedger.balance(serviceLocator.session.guid!);
  expect(tip.walletBalance).toBeCloseTo(held);
});

test('what was tipped last is offered again, tokens and dollars apart', async () => {
  const { tip, goBack, onComplete } = openTip('grace');
  tip.setAmount('0.02211');
  // The delay keeps the payment under way long enough to change the tab.
  sandbox.faults.add({ path: 'api/v2/wire/*', delay: 300, times: 1 });
  const sending = tip.confirmSend();
  // Changing the tab any earlier would have the amount checked as dollars, where "0.02211" has too
  // many decimals. Once the wire is sending, send has already kept the amount and the tab.
  await waitFor(() => expect(tip.wire.sending).toBe(true));
  tip.setTab('usd');
  // Overwrites the amount in the form during the payment. What is remembered must still be
  // 0.02211, under the key for tokens.
  tip.getLastAmount();
  await sending;
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(onComplete).toHaveBeenCalledWith(
    expect.objectContaining({ payload: { method: 'offchain', address: 'offchain' } }),
  );
  const again = openTip('grace').tip;
  expect(again.amount).toBe(0.02211);
  await again.confirmSend();
  const question = 'You will send 0.02211 tokens to @grace';
  expect(showAlert).toHaveBeenLastCalledWith('Are you sure?', question, expect.anything());
  // Nothing was stored for dollars, so that tab starts at 0.
  expect(openTip('grace', 'usd').tip.amount).toBe(0);
});

test('who changes the amount while the question opens is asked about the new one', async () => {
  const { tip } = openTip('linus');
  tip.setAmount('5');
  // Stands for a member who edits the form while the first question is opening. The second
  // question and the payment must both say 3.
  jest.mocked(confirm).mockImplementationOnce(async () => {
    tip.setAmount('3');
    return true;
  });
  await tip.confirmSend();
  const question = 'You will send 3 tokens to @linus';
  expect(showAlert).toHaveBeenLastCalledWith('Are you sure?', question, expect.anything());
  expect(paidTo('linus')[0]).toBe(3);
});

test('what one member was asked is not paid by another', async () => {
  const { tip } = openTip('linus');
  tip.setAmount('5');
  let sayYes: (() => void) | undefined;
  const question = new Promise<void>((resolve) =>
    jest.mocked(showAlert).mockImplementation((_title, _message, buttons) => {
      // Keeps the handler of the second button, "ok", instead of pressing it, so that the account
      // can change while the question is open.
      sayYes = buttons?.[1]?.onPress;
      resolve();
    }),
  );
  const sending = tip.confirmSend();
  await question;
  await signIn('hana');
  // Counted before the yes: a payment by either account would make the list longer.
  const before = paidTo('linus').length;
  sayYes?.();
  await sending;
  // Goes back to the member whose card is used in the tests below.
  await signIn('ada');
  expect(paidTo('linus')).toHaveLength(before);
});

describe('a payment is made once', () => {
  // Adds a new card for the paying member and gives its id.
  const card = () => sandbox.state.cards.add(memberOf('ada').guid, 'visa');

  test.each([
    { what: 'tokens', tab: 'tokens', monthly: false },
    { what: 'dollars', tab: 'usd', monthly: false },
    { what: 'dollars every month', tab: 'usd', monthly: true },
  ] as const)('$what, though the answer is lost', async ({ tab, monthly }) => {
    const before = paidTo('noor').length;
    const { tip, goBack } = openTip('noor', tab);
    tip.setCard({ id: card(), card_brand: 'visa' });
    if (monthly) tip.setRepeat();
    tip.setAmount('3');
    // Only the answer is lost: the sandbox has taken the payment, so sending it again blindly
    // would pay twice.
    sandbox.faults.add({ path: 'api/v2/wire/*', loseAnswer: true, times: 1 });
    // Not awaited, because the second form has to try while the first payment is still unsettled.
    const sending = tip.confirmSend();
    // Another form for the same channel has to wait.
    const second = openTip('noor', tab).tip;
    second.setAmount('3');
    await second.confirmSend();
    expect(showAlert).toHaveBeenLastCalledWith(
      'There was a problem sending wire',
      expect.stringContaining('still being checked'),
      expect.anything(),
    );
    await sending;
    // The exact list also shows that no further toast came, neither for the second form nor for a
    // repeated payment.
    expect(toasts).toEqual([
      expect.stringContaining('We are finding out'),
      'Your payment has arrived.',
    ]);
    expect(goBack).toHaveBeenCalledTimes(1);
    expect(paidTo('noor')).toHaveLength(before + 1);
  });

  test('tokens, though the answer is lost and the clock of the phone is days ahead', async () => {
    const before = paidTo('noor').length;
    const { tip, goBack } = openTip('noor');
    tip.setAmount('3');
    sandbox.faults.add({ path: 'api/v2/wire/*', loseAnswer: true, times: 1 });
    const sending = tip.confirmSend();
    // The payment has to be in the sandbox before its time can be changed.
    await waitFor(() => expect(paidTo('noor')).toHaveLength(before + 1));
    const payment = sandbox.state.wires.of(memberOf('noor').guid)[0]!;
    // Five days of 86,400 seconds put the payment 432,000 seconds back. Seen from the phone it
    // looks far too old, yet it has to be recognised as the one just made.
    payment.time_created -= 5 * 86_400;
    await sending;
    expect(goBack).toHaveBeenCalledTimes(1);
  });

  test('dollars and cents, though the answer is lost', async () => {
    // "5.10" turns into 5.1 as a number, so the payment has to be found again although text and
    // number differ.
    for (const amount of ['12.35', '5.10']) {
      const { tip, goBack } = openTip('noor', 'usd');
      tip.setCard({ id: card(), card_brand: 'visa' });
      tip.setAmount(amount);
      sandbox.faults.add({ path: 'api/v2/wire/*', loseAnswer: true, times: 1 });
      await tip.confirmSend();
      expect(goBack).toHaveBeenCalledTimes(1);
    }
  });

  test('not at all, though the connection breaks off', async () => {
    const before = paidTo('noor').length;
    const { tip, goBack } = openTip('noor');
    tip.setAmount('3');
    // Here the request itself is dropped, so nothing is paid and the form has to stay open.
    sandbox.faults.add({ path: 'api/v2/wire/*', drop: true, times: 1 });
    await tip.confirmSend();
    expect(goBack).not.toHaveBeenCalled();
    expect(showAlert).toHaveBeenLastCalledWith(
      'There was a problem sending wire',
      expect.any(String),
      expect.anything(),
    );
    // The same form tries again with the amount it kept. Two attempts must add one payment.
    await tip.confirmSend();
    expect(goBack).toHaveBeenCalledTimes(1);
    expect(paidTo('noor')).toHaveLength(before + 1);
  });
});
