/*
 * Runs the transactions store against the sandbox server, partly with its own ledger and partly
 * with answers put in place of it. Together the tests fix how pages follow each other, how an
 * entry is turned into a row, and what is left after a change of type or a failure. Answers and
 * faults must be added before the request they are meant for.
 */
import { sandboxFor } from '../../../testing/sandboxFor';
import { createTokensTransactionsStore } from './createTokensTransactionsStore';

const LEDGER = 'api/v2/blockchain/transactions/ledger';

const sandbox = sandboxFor('ada');

/**
 * Takes the rows out of their day sections, in the order in which they show.
 */
const rowsOf = ({ list }: ReturnType<typeof createTokensTransactionsStore>) =>
  list.flatMap(({ data }) => data);

/**
 * Replaces a single ledger reply. The next argument is the mark for the following page, and an
 * empty one says that there is none.
 */
const answer = (transactions: object[], next = '') =>
  sandbox.faults.add({
    path: LEDGER,
    status: 200,
    body: { transactions, 'load-next': next },
    times: 1,
  });

const now = Math.floor(Date.now() / 1000);
/**
 * A wire of 1.5 tokens in the smallest unit, made just now in seconds; each test overrides what it
 * is about.
 */
const entry = (fields: object) => ({
  contract: 'offchain:wire',
  amount: '1500000000000000000',
  timestamp: now,
  failed: false,
  ...fields,
});
/**
 * In capitals, while the session belongs to 'ada': the member must be recognised whatever the
 * case.
 */
const ada = { guid: '1', username: 'ADA' };
const bob = { guid: '2', username: 'bob' };

test('every movement shows once, page by page, with days above them', async () => {
  const store = createTokensTransactionsStore();
  await store.initialLoad();
  expect(store.list.map(({ title }) => title)).toContain('Yesterday');
  // Ends when the list has no mark for a further page. Each turn waits for its page, since
  // loadMore does nothing while another is loading.
  while (!store.ledger.list.cantLoadMore()) await store.loadMore();
  const own = sandbox.state.members.lookUp('ada')!.guid;
  const expected = sandbox.state.tokenLedger.of(own);
  expect(rowsOf(store).map(({ contract, amount }) => [contract, amount])).toEqual(
    // What went to the chain still belongs to the member, so it has no sign.
    expected.map(({ amount, contract }) => [
      contract,
      contract === 'offchain:withdraw' ? -amount : amount,
    ]),
  );
});

// The columns are the fields, the expected sign, the amount, the other member and whether that
// member sent it. Without a named sender, or for a contract that is no wire, there is no other
// member. The withdrawal of -2e18 shows as a neutral 2.
test.each([
  [{ amount: '-1500000000000000000', sender: ada, receiver: bob }, 'negative', -1.5, 'bob', false],
  [{ sender: bob, receiver: ada }, 'positive', 1.5, 'bob', true],
  [{ receiver: ada }, 'positive', 1.5, undefined, undefined],
  [{ contract: 'offchain:withdraw', amount: '-2e18' }, 'neutral', 2, undefined, undefined],
  [{ contract: 'offchain:reward', sender: bob }, 'positive', 1.5, undefined, undefined],
])('%j is understood', async (fields, delta, amount, username, isSender) => {
  answer([entry(fields)]);
  const store = createTokensTransactionsStore();
  await store.initialLoad();
  const [row] = rowsOf(store);
  expect(row).toMatchObject({ delta, amount });
  expect(row?.otherUser?.username).toBe(username);
  expect(row?.otherUser?.isSender).toBe(isSender);
});

test('a page of which nothing shows is followed by the next', async () => {
  // Both entries are filtered out, one as failed and the other by its contract, so the store has
  // to go on to the next answer within the same load.
  answer([entry({ failed: true }), entry({ contract: 'withdraw' })], 'next');
  const store = createTokensTransactionsStore();
  answer([entry({ sender: bob })]);
  await store.initialLoad();
  expect(rowsOf(store).map(({ otherUser }) => otherUser?.username)).toEqual(['bob']);
});

test('a mark for the next page that comes again ends the list', async () => {
  // The first request has an empty mark and gets 'next', so the store asks again; the second gets
  // the 'next' it has just sent, which is taken as the end.
  answer([], 'next');
  // Whoever asks once more gets the movements of the sandbox.
  answer([], 'next');
  const store = createTokensTransactionsStore();
  await store.initialLoad();
  expect(rowsOf(store)).toEqual([]);
  expect(store.ledger.list.cantLoadMore()).toBe(true);
});

test('another type begins a list of its own, whatever is still on its way', async () => {
  const store = createTokensTransactionsStore();
  await store.initialLoad();
  // Holds the next page back, so that the change of type overtakes it.
  sandbox.faults.add({ path: LEDGER, delay: 300, times: 1 });
  const late = store.loadMore();
  store.setTransactionType('offchain:boost');
  // By now the refresh has its rows. The late page must neither add to them nor touch the flags.
  await late;
  expect(store.ledger.loading).toBe(false);
  expect(rowsOf(store).map(({ contract }) => contract)).toEqual(['offchain:boost']);
  expect(store.ledger.list.refreshing).toBe(false);
});

test('a failure is told from an empty list, and another try loads it', async () => {
  sandbox.faults.add({ path: LEDGER, status: 500, times: 1 });
  const store = createTokensTransactionsStore();
  await store.initialLoad();
  // No rows alone could mean an empty ledger; the two flags tell the cases apart.
  expect(store.ledger.list).toMatchObject({ errorLoading: true, loaded: false });
  await store.refresh();
  expect(store.ledger.list).toMatchObject({ errorLoading: false, loaded: true });
});
