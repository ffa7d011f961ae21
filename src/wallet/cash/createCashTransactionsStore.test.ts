/*
 * Runs the store of cash transactions against a sandbox server, either with the sandbox's own
 * movements or with answers planted as faults. It covers the conversion from cents, the sign and
 * the other user of a row, the grouping by day and what remains after a failure.
 */
import { sandboxFor } from '../../../testing/sandboxFor';
import { createCashTransactionsStore } from './createCashTransactionsStore';

const TRANSACTIONS = 'api/v2/payments/stripe/transactions';

const sandbox = sandboxFor('mateo');

/**
 * Month 2 is March. Noon in local time matches the store, which formats days in the local zone,
 * and stays clear of midnight.
 */
const noon = (day: number) => new Date(2024, 2, day, 12).getTime() / 1000;
const bob = { guid: '2', username: 'bob' };

async function load(transactions: object[]) {
  sandbox.faults.add({ path: TRANSACTIONS, status: 200, body: { transactions } });
  const store = createCashTransactionsStore();
  await store.load();
  return store;
}

test('every cent that came in or went out shows', async () => {
  const store = createCashTransactionsStore();
  await store.load();
  const mateo = sandbox.state.members.lookUp('mateo')!.guid;
  expect(store.entities.map(({ superType, amount }) => [superType, amount])).toEqual(
    sandbox.state.payoutAccounts.movementsOf(mateo).map(({ type, cents }) => [type, cents / 100]),
  );
});

// A payout is neutral and names nobody, even with a `customer_user`; a net of 0 counts as
// positive.
test.each([
  [{ type: 'refund', net: -250 }, -2.5, 'negative', undefined],
  [{ type: 'payout', net: -4000, customer_user: bob }, -40, 'neutral', undefined],
  [{ type: 'other', net: 0 }, 0, 'positive', undefined],
  [{ type: 'wire', net: 1250, customer_user: bob }, 12.5, 'positive', 'bob'],
  [{ type: 'supervelm', net: 1 }, 0.01, 'positive', undefined],
])('%j is understood', async (transaction, amount, delta, username) => {
  const { entities } = await load([{ ...transaction, timestamp: noon(5) }]);
  expect(entities[0]).toMatchObject({ amount, delta });
  expect(entities[0]!.otherUser?.username).toBe(username);
});

test('a day stands once above all that it brought', async () => {
  // The two rows of the 6th are not neighbours in the answer, yet must end up in one section.
  const { list } = await load(
    [6, 5, 6].map((day) => ({ type: 'wire', net: day, timestamp: noon(day) })),
  );
  expect(list.map(({ title, data }) => [title, data.length])).toEqual([
    ['Wed Mar 6th', 2],
    ['Tue Mar 5th', 1],
  ]);
});

test('a failure is no empty list, and takes nothing away', async () => {
  // The fault is used up by the first load, so the second one succeeds and clears `failed`.
  sandbox.faults.add({ path: TRANSACTIONS, status: 500, times: 1 });
  const store = createCashTransactionsStore();
  await store.load();
  expect(store).toMatchObject({ loading: false, failed: true });
  await store.load();
  expect(store.failed).toBe(false);
  const { entities } = store;
  sandbox.faults.add({ path: TRANSACTIONS, status: 500 });
  await store.refresh();
  // The rows from before the failed refresh are still there.
  expect(store).toMatchObject({ failed: true, refreshing: false, entities });
});
