/*
 * Tests the wallet store, and the tokens tab built on it, against a sandbox server signed in as
 * one member. All tests share one wallet, which is reset before each of them together with the
 * planted faults. What they create on the server is a separate matter: payout accounts are closed
 * by the tests themselves or by an `afterEach`. Many cases plant a fault, run a load and then
 * compare the store with the sandbox's state.
 */
import { autorun } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { createStores } from '@/models/stores/createStores';
import { sandboxFor } from '../../testing/sandboxFor';
import { createTokensTabStore } from './createTokensTabStore';
import { createWalletStore } from './createWalletStore';

const sandbox = sandboxFor('ada');
const { stores } = createStores({ wallet: createWalletStore });
const { wallet } = stores;

/**
 * Looked up anew on each call, so it reflects the sandbox's state at that moment.
 */
const me = () => sandbox.state.members.lookUp('ada')!;
const form = { country: 'US', firstName: 'Ada' };

beforeEach(() => {
  sandbox.faults.clear();
  wallet.reset();
});

test('the balance is the sum of all movements, to the last digit', async () => {
  const { wires, members } = sandbox.state;
  for (const amount of [0.1, 0.2, 7.654321]) {
    wires.send(members.lookUp('grace')!.guid, me().guid, {
      method: 'offchain',
      amount,
      recurring: false,
    });
  }
  await wallet.getTokenAccounts();
  // Adds up whole millionths, since fractions drift: 0.1 + 0.2 gives 0.30000000000000004, but
  // 100000 + 200000 is exact. The comparison below allows no rounding error.
  const micro = sandbox.state.tokenLedger
    .of(me().guid)
    .reduce((sum, { amount }) => sum + Math.round(amount * 1e6), 0);
  expect(wallet.balance).toBe(micro / 1e6);
  expect(wallet.wallet).toMatchObject({ loaded: true, offchain: { balance: micro / 1e6 } });
});

test('the receiver counts only with an address, and what is missing stays as it was', async () => {
  // Each planted answer serves one request, so the two loads see different balances.
  const answer = (body: Record<string, unknown>) =>
    sandbox.faults.add({ path: 'api/v2/blockchain/wallet/balance', status: 200, body, times: 1 });
  // Token amounts are strings of whole units with 18 decimals: 2500000000000000000 is 2.5, and
  // 30000000000000000 is 0.03.
  const receiver = {
    label: 'Receiver',
    address: '0xabc',
    balance: '2500000000000000000',
    ether_balance: '30000000000000000',
  };
  answer({ balance: '5000000000000000000', addresses: [receiver] });
  await wallet.getTokenAccounts();
  // The total rises from 5 to 6, but the receiver has lost its address. Its balance of 9 must be
  // ignored, and the address, the 2.5 and the 0.03 of the first answer stay.
  answer({
    balance: '6000000000000000000',
    addresses: [{ ...receiver, address: '', balance: '9' }],
  });
  await wallet.getTokenAccounts();
  expect(wallet).toMatchObject({
    balance: 6,
    wallet: { receiver: { address: '0xabc' }, onchain: { balance: 2.5 }, eth: { balance: 0.03 } },
  });
});

// An answer of 200 without the expected content counts as a failure, just like a 500.
test.each([{ status: 500 }, { status: 200, body: {} }])(
  'balances that could not be loaded are no empty wallet: %j',
  async (fault) => {
    sandbox.faults.add({ path: 'api/v2/blockchain/wallet/balance', ...fault });
    await wallet.getTokenAccounts();
    expect(wallet).toMatchObject({ failed: true, wallet: { loaded: false } });
    // This fault has no `times`, so it has to be cleared before the next load can succeed.
    sandbox.faults.clear();
    await wallet.getTokenAccounts();
    expect(wallet).toMatchObject({ failed: false, wallet: { loaded: true } });
  },
);

test('what comes after a sign-out belongs to nobody', async () => {
  sandbox.state.payoutAccounts.open(me().guid, form);
  sandbox.state.btcAddresses.set(me().guid, 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq');
  const start = Date.UTC(2026, 0, 1) / 1000;
  // All four are started but not awaited, so the reset below happens while they are under way.
  const loads = [
    wallet.getTokenAccounts(),
    wallet.loadStripeAccount(),
    wallet.loadBtcAccount(),
    wallet.loadEarnings(start, start + 86_400),
  ];
  wallet.reset();
  // None of the loads may reject, or this line would fail the test.
  await Promise.all(loads);
  expect(wallet).toMatchObject({
    balance: 0,
    usdEarnings: [],
    earningsFrom: undefined,
    stripeDetails: { loaded: false, hasAccount: false, firstName: '' },
    wallet: { loaded: false, btc: { address: null }, cash: { address: null } },
  });
  // This test stands outside the group whose `afterEach` closes accounts, so it does so itself.
  sandbox.state.payoutAccounts.close(me().guid);
});

describe('a payout account', () => {
  afterEach(() => {
    const { payoutAccounts } = sandbox.state;
    // Tests that end without an account have nothing to close.
    if (payoutAccounts.find(me().guid)) payoutAccounts.close(me().guid);
  });

  test('is opened once, though the answer is lost', async () => {
    // The server opens the account but its reply is lost. The call must still resolve with the
    // account in place, and an open account makes a second attempt fail.
    sandbox.faults.add({ path: 'api/v2/wallet/usd/account', loseAnswer: true, times: 1 });
    await wallet.createStripeAccount(form);
    expect(wallet.stripeDetails).toMatchObject({
      loaded: true,
      hasAccount: true,
      firstName: 'Ada',
    });
    // For cash this is no real address but a mark that an account exists.
    expect(wallet.wallet.cash.address).toBe('stripe');
    // The user of the session is brought up to date as well, without a new sign-in.
    const user = serviceLocator.session.getUser();
    expect(user.programs).toContain('affiliate');
    expect(user.merchant).toEqual({ id: expect.any(String), service: 'stripe' });
    await expect(wallet.createStripeAccount(form)).rejects.toThrow('already have an account');
  });

  test('tells in dollars what was earned and what is still to come', async () => {
    const { payoutAccounts, wires, members } = sandbox.state;
    payoutAccounts.open(me().guid, form);
    // Earlier earnings are paid out up to a second ago, so that just the two wires below are
    // pending.
    payoutAccounts.payOut(me().guid, sandbox.state.now() - 1);
    for (const amount of [0.1, 0.2]) {
      wires.send(members.lookUp('grace')!.guid, me().guid, {
        method: 'usd',
        amount,
        recurring: false,
      });
    }
    await wallet.loadStripeAccount();
    expect(wallet.stripeDetails).toMatchObject({
      pendingBalanceSplit: 0.3,
      totalPaidOutSplit: 32.3,
      hasBank: false,
    });
    // The bank is added with the loaded details plus the two numbers that the member types.
    await wallet.addStripeBank({
      ...wallet.stripeDetails,
      accountNumber: '000123456789',
      routingNumber: '110000000',
    });
    expect(wallet.stripeDetails.hasBank).toBe(true);
  });

  test('is gone for good once the member has left, also when the answer is lost', async () => {
    sandbox.state.payoutAccounts.open(me().guid, form);
    await wallet.loadStripeAccount();
    sandbox.faults.add({
      method: 'DELETE',
      path: 'api/v2/payments/stripe/connect',
      loseAnswer: true,
    });
    // The account is gone on the server although the answer never came, so leaving counts as done.
    // Once the fault is cleared, a second attempt gives false because there is nothing left to
    // leave.
    await expect(wallet.leaveMonetization()).resolves.toBeTruthy();
    // `loaded` remains true here: it is known that there is no account.
    expect(wallet.stripeDetails).toMatchObject({ loaded: true, hasAccount: false, firstName: '' });
    expect(wallet.wallet.cash.address).toBeNull();
    sandbox.faults.clear();
    await expect(wallet.leaveMonetization()).resolves.toBe(false);
  });

  test('is unknown while the server fails', async () => {
    sandbox.faults.add({ path: 'api/v2/payments/stripe/connect', status: 500 });
    // The promise resolves instead of rejecting, and `loaded: false` tells "unknown" apart from
    // "no account".
    await expect(wallet.loadStripeAccount()).resolves.toMatchObject({ loaded: false });
  });
});

test('a Bitcoin address shows once the server has it', async () => {
  const address = 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq';
  // A refused address must not show up in the wallet.
  await expect(wallet.setBtcAccount('nonsense')).resolves.toBe(false);
  expect(wallet.wallet.btc.address).toBeNull();
  await expect(wallet.setBtcAccount(address)).resolves.toBe(true);
  // The reset empties the local copy, so the address seen afterwards has come from the server.
  wallet.reset();
  await wallet.loadBtcAccount();
  expect(wallet.wallet.btc.address).toBe(address);
});

describe('days and months', () => {
  // Some tests below replace the clock, which would otherwise leak into later ones.
  afterEach(() => jest.useRealTimers());

  test('the day of the rewards is one in UTC', async () => {
    // 23:30 at five hours behind UTC is 04:30 on 5 March in UTC, so the 5th is asked for, written
    // without leading zeros.
    const result = await wallet.loadRewards(new Date('2024-03-04T23:30:00-05:00'));
    // Relies on the rewards being requested before the contributions.
    const [rewards, contributions] = sandbox.requests.slice(-2);
    expect(rewards?.query).toMatchObject({ date: '2024-3-5' });
    const from = Date.UTC(2024, 2, 5) / 1000;
    // The range starts at midnight UTC and is one second long.
    expect(contributions?.query).toMatchObject({ from: `${from}`, to: `${from + 1}` });
    expect(result).toMatchObject({
      contributionScores: expect.arrayContaining([
        expect.objectContaining({ id: 'votes', label: 'votes', score: expect.any(Number) }),
      ]),
    });
  });

  test('a quick second choice wins, and no day shows the figures of another', async () => {
    const tab = createTokensTabStore(wallet);
    const today = tab.rewardsSelectedDate;
    const day = (ago: number) => new Date(today.getTime() - ago * 86_400_000);
    // Just the first request is slow, so the second day's answer overtakes it.
    sandbox.faults.add({ path: 'api/v3/rewards/', delay: 300, times: 1 });
    tab.onConfirm(day(1));
    const slow = tab.loadRewards(tab.rewardsSelectedDate);
    tab.onConfirm(day(2));
    await tab.loadRewards(tab.rewardsSelectedDate);
    const { rewards } = tab;
    // Two loads were counted and one has ended, so the tab is still loading; it stops when the
    // slow one is done.
    expect(tab.loading).toBe(true);
    await slow;
    expect(tab.loading).toBe(false);
    // The same object as before: the late answer for the first day has been thrown away.
    expect(tab.rewards).toBe(rewards);
    expect(rewards.engagement?.token_amount).toBeDefined();

    sandbox.faults.add({ path: 'api/v3/rewards/', status: 500 });
    await tab.loadRewards(tab.rewardsSelectedDate);
    // A failed reload of the same day keeps its figures next to the failure.
    expect(tab).toMatchObject({ rewardsFailed: true, rewards });
    tab.onConfirm(day(3));
    await tab.loadRewards(tab.rewardsSelectedDate);
    // Picking another day had emptied the figures, so a failure cannot leave those of the day
    // before on show.
    expect(tab).toMatchObject({ rewardsFailed: true, rewards: {}, contributionScores: [] });
  });

  test('a date of nearly the same time changes nothing', () => {
    const tab = createTokensTabStore(wallet);
    const before = tab.rewardsSelectedDate;
    // 299 seconds is just under the tolerance of 300, so the very same Date object stays.
    tab.onConfirm(new Date(before.getTime() - 299_000));
    expect(tab.rewardsSelectedDate).toBe(before);
    expect(tab.isToday).toBe(true);
  });

  test('today is over at midnight, also for a wallet that stays open', () => {
    jest.useFakeTimers({ now: Date.UTC(2026, 0, 31, 23, 50), doNotFake: ['setTimeout'] });
    const tab = createTokensTabStore(wallet);
    // Observing matters here: a computed value would be cached while the autorun watches it, and
    // the clock tells MobX nothing when it moves. `isToday` therefore has to be a plain getter
    // that is worked out on each read.
    const stop = autorun(() => tab.isToday);
    expect(tab.isToday).toBe(true);
    jest.setSystemTime(Date.UTC(2026, 1, 1, 0, 10));
    expect(tab.isToday).toBe(false);
    stop();
  });

  test('the earnings are those of the month that shows, on its last evening too', async () => {
    // Late on 31 January in local time it may already be February in UTC. `toMonth` moves the date
    // to the middle of its month, so the UTC range still runs from 1 January to 1 February.
    jest.useFakeTimers({ now: new Date(2026, 0, 31, 23, 30), doNotFake: ['setTimeout'] });
    const tab = createTokensTabStore(wallet);
    await tab.loadEarnings(tab.earningsSelectedDate);
    // Takes month numbers from 0, so `month(0, 1)` spans January.
    const month = (from: number, to: number) => ({
      from: `${Date.UTC(2026, from) / 1000}`,
      to: `${Date.UTC(2026, to) / 1000}`,
    });
    expect(sandbox.requests.at(-1)?.query).toMatchObject(month(0, 1));
    expect(tab.earnings).toBeDefined();

    sandbox.faults.add({ path: 'api/v3/monetization/earnings/*', status: 500 });
    tab.monthPickerOnConfirm(new Date(2026, 1, 28, 23, 30));
    await tab.loadEarnings(tab.earningsSelectedDate);
    expect(sandbox.requests.at(-1)?.query).toMatchObject(month(1, 2));
    // The load for February failed, and earnings the wallet holds for January must not pass for
    // those of February: the tab compares the start of the month first.
    expect(tab.earnings).toBeUndefined();
  });
});
