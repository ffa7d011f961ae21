/*
 * Checks how useCursorPages walks through a list and, above all, when it stops. One test reads a
 * real ledger from the sandbox; the others plant replies with chosen page information. Each
 * finishes with expectEnd, which asks for more and expects nothing to happen.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useGetGiftCardTransactionsLedgerQuery } from '@/network/graphql/generated';
import { queryClient } from '@/network/queries/queryClient';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { sandboxFor } from '../../../testing/sandboxFor';
import { useCursorPages } from './useCursorPages';

const sandbox = sandboxFor('ada');
// The query client is shared by the tests, so pages left in its cache would be found by the next
// test that reads the same guid.
afterEach(() => queryClient.clear());

const read = (giftCardGuid: string) =>
  renderHook(
    () =>
      useCursorPages(
        useGetGiftCardTransactionsLedgerQuery,
        { first: 12, giftCardGuid },
        'giftCardTransactionLedger',
      ),
    { wrapper: QueryProvider },
  ).result;

/**
 * Call it only when loading has settled: loadMore also does nothing during a fetch, and the check
 * would then pass without proving that the end was reached.
 */
function expectEnd(pages: ReturnType<typeof read>) {
  const countBefore = sandbox.requests.length;
  act(() => pages.current.loadMore());
  expect([pages.current.isLoading, sandbox.requests.length]).toEqual([false, countBefore]);
}

test('reads on to the end, and no further', async () => {
  const { giftCards, members } = sandbox.state;
  const ada = members.lookUp('ada')!.guid;
  const [card] = giftCards.usable(ada);
  // Fifteen entries are more than the 12 of one page, so the rest can only come with a second
  // request.
  for (let count = 0; count < 15; count++) giftCards.spend(ada, 0.1, '1');
  const pages = read(card!.guid);
  await waitFor(() => expect(pages.current.data).toHaveLength(12));
  act(() => pages.current.loadMore());
  await waitFor(() => expect(pages.current.data).toHaveLength(card!.transactions.length));
  // The sandbox keeps transactions in the order they were made, while the ledger is expected with
  // the newest first.
  expect(pages.current.data.map(({ node }) => node.id)).toEqual(
    card!.transactions.map(({ paymentGuid }) => paymentGuid).reverse(),
  );
  expectEnd(pages);
});

// Three ways to have no next page: no pageInfo at all, a cursor that hasNextPage overrules, and a
// promise of more without a cursor to reach it.
test.each([
  ['says nothing of another', undefined],
  ['is the last', { hasNextPage: false, endCursor: '12' }],
  ['has no mark', { hasNextPage: true, endCursor: null }],
])('stops after a page that %s', async (_, pageInfo) => {
  const data = { giftCardTransactionLedger: { edges: [{ node: { id: '1' } }], pageInfo } };
  sandbox.faults.add({ path: 'api/graphql', status: 200, body: { data }, times: 1 });
  const pages = read('1');
  await waitFor(() => expect(pages.current.data).toHaveLength(1));
  expectEnd(pages);
});

test('stops at a mark that comes again', async () => {
  // The first page was asked for without a cursor, so "same" is new and gets followed. The second
  // was asked for with "same" and names it again, so reading stops at two pages.
  const pageInfo = { hasNextPage: true, endCursor: 'same' };
  const data = { giftCardTransactionLedger: { edges: [{ node: { id: '1' } }], pageInfo } };
  sandbox.faults.add({ path: 'api/graphql', status: 200, body: { data }, times: 2 });
  const pages = read('1');
  await waitFor(() => expect(pages.current.data).toHaveLength(1));
  act(() => pages.current.loadMore());
  await waitFor(() => expect(pages.current.data).toHaveLength(2));
  expectEnd(pages);
});
