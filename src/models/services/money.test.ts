/*
 * Follows money through the services: payments to members, the ledger of the wallet, support
 * memberships and the Pro plan. Many tests look at both ends, the value that a service returns and
 * the last request that the sandbox received, since what is sent matters as much as what comes
 * back. Faults replace an answer where the sandbox would not give the one needed.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { sandboxFor } from '../../../testing/sandboxFor';

const { resolve } = serviceLocator;

const sandbox = sandboxFor();
const guidOf = (name: string) => sandbox.state.members.lookUp(name)!.guid;
const lastRequest = () => sandbox.requests.at(-1)!;

describe('payments to members', () => {
  const wire = resolve('wire');

  test('tokens and dollars arrive, with the means that paid them', async () => {
    const guid = guidOf('grace');
    await expect(
      wire.send({ guid, amount: 2, currency: 'tokens', offchain: true }),
    ).resolves.toMatchObject({ payload: { method: 'offchain', address: 'offchain' } });
    const card = sandbox.state.cards.add(guidOf('ada'), 'visa');
    await wire.send({
      guid,
      amount: '5',
      currency: 'usd',
      paymentMethodId: card,
      recurring: true,
    });
    // The currency becomes the method, both in the payload and beside it, and the amount goes out
    // as the text it came in.
    expect(lastRequest().body).toEqual({
      payload: { method: 'usd', paymentMethodId: card },
      method: 'usd',
      amount: '5',
      recurring: true,
    });
    const [monthly] = await resolve('payment').subscriptions();
    // The 5 dollars sent are listed as 500, so subscriptions count in cents.
    expect(monthly).toMatchObject({ payment_method: 'usd', amount: 500, entity: { guid } });
    await resolve('payment').cancelSubscriptions(monthly!.id);
    await expect(resolve('payment').subscriptions()).resolves.not.toContainEqual(monthly);
  });

  test.each([
    ['tokens', 'Onchain is not supported on mobile'],
    ['eth', 'Onchain is not supported on mobile'],
    ['shells', 'Unknown type'],
  ])('%s from a wallet of their own never reach the server', async (currency, reason) => {
    const before = lastRequest();
    const payment = { guid: guidOf('grace'), amount: 1, currency, offchain: false };
    await expect(wire.send(payment)).rejects.toThrow(reason);
    // Compares the request object itself, so even a second request with the same content would
    // fail the test.
    expect(lastRequest()).toBe(before);
  });

  test('rewards name the way to pay; an answer without a post opens nothing', async () => {
    const rewards = await wire.rewards(guidOf('ines'));
    expect(rewards?.money?.[0]).toMatchObject({ type: 'money', amount: expect.any(Number) });
    // The reply is a success without any content, which must read as no rewards and as nothing
    // unlocked, not as an error.
    sandbox.faults.add({ path: 'api/v1/wire/*', status: 200, body: {} });
    await expect(wire.rewards('7')).resolves.toBeNull();
    await expect(wire.unlock('7')).resolves.toBe(false);
  });
});

test('a ledger covers whole days, and without a range all there ever was', async () => {
  const wallet = resolve('wallet');
  // Months count from 0, so these are 1 and 2 March 2026, both at three in the afternoon local
  // time.
  const [from, to] = [new Date(2026, 2, 1, 15), new Date(2026, 2, 2, 15)];
  await wallet.getFilteredTransactionsLedger({ transactionType: 'all', dateRange: { from, to } });
  const start = new Date(2026, 2, 1).getTime() / 1000;
  // The last second of 2 March: midnight of 3 March in seconds, less one. The start is midnight of
  // 1 March, so both days are covered whole.
  const end = new Date(2026, 2, 3).getTime() / 1000 - 1;
  expect(lastRequest().query).toMatchObject({ from: `${start}`, to: `${end}`, contract: '' });
  // The dates belong to the caller; widening the range must not move them.
  expect(from.getHours()).toBe(15);

  const { entities } = await wallet.getFilteredTransactionsLedger({
    transactionType: 'offchain:wire',
    dateRange: { from, to, none: true },
  });
  // With none set, the from that is still passed along is ignored and the range starts at 0. The
  // type of transaction goes out as the contract, which is empty for all.
  expect(lastRequest().query).toMatchObject({ from: '0', contract: 'offchain:wire' });
  expect(entities[0]).toMatchObject({ receiver: { guid: guidOf('grace') } });
});

test('memberships are made, found by their urn, renamed and deleted', async () => {
  const tiers = resolve('supportTiers');
  const { urn } = await tiers.createPublic('Friends', 5, 'Thank you', true, false);
  await expect(tiers.getSingle(urn)).resolves.toMatchObject({ name: 'Friends' });
  // The urn in the path shows that the membership was looked up on the server.
  expect(lastRequest().path).toContain(urn);
  await tiers.update(urn, 'Best friends', 'Thank you');
  await expect(tiers.getAllFromUser()).resolves.toContainEqual(
    expect.objectContaining({ urn, name: 'Best friends' }),
  );
  await expect(tiers.delete(urn)).resolves.toBe('success');
  await expect(tiers.getAllFromGuid(guidOf('ada'))).resolves.not.toContainEqual(
    expect.objectContaining({ urn }),
  );
});

describe('the Pro plan', () => {
  const answer = (body: object) =>
    sandbox.faults.add({ path: 'api/v2/pro', status: 200, body: { status: 'success', ...body } });

  test('is asked for once, and again after it was given up', async () => {
    sandbox.state.members.lookUp('ada')!.pro = true;
    const pro = resolve('subscriptionPro');
    await expect(pro.hasSubscription()).resolves.toBe(true);
    const asked = lastRequest();
    await expect(pro.expires()).resolves.toBeGreaterThan(Date.now() / 1000);
    // Still the same request object: expires was answered from the reply that hasSubscription had
    // fetched.
    expect(lastRequest()).toBe(asked);
    await pro.disable();
    // False only if disable discarded the remembered answer, which said true.
    await expect(pro.hasSubscription()).resolves.toBe(false);
  });

  test('says when it ends, unless it has ended', async () => {
    const end = new Date(2040, 2, 5, 15, 7);
    // The server gives the end in seconds, the Date in milliseconds. Month 2 is March, hence Mar
    // 5th below.
    answer({ isActive: true, expires: end.getTime() / 1000 });
    await expect(resolve('subscriptionPro').expiryString()).resolves.toBe(
      '3:07pm on Mar 5th, 2040',
    );
    // Both answers are for the same path, so the first is removed before the second is added.
    sandbox.faults.clear();
    answer({ isActive: false, expires: Math.floor(Date.now() / 1000) - 1 });
    await expect(resolve('subscriptionPro').expiryString()).resolves.toBe('');
  });

  test('is unknown when the server does not say', async () => {
    // A successful reply without isActive must be an error: taking it for false would tell a
    // paying member that they have no plan.
    answer({});
    await expect(resolve('subscriptionPro').isActive()).rejects.toThrow(
      'Unable to check your Pro status',
    );
  });
});
