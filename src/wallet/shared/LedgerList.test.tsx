/*
 * Feeds raw entries through prepareEntry and toSections into the rendered list, and checks the
 * texts on the screen. A helper does the rendering and returns the mocked retry, so that a test
 * can see whether it was called. The one sample amount, 1500000000000000000, comes out as 1.5, and
 * its rows are counted by that text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import '@/registerServices';
import type { LedgerEntry } from '@/models/services/WalletService';
import { prepareEntry } from '../tokens/prepareEntry';
import { toSections } from './ledger';
import { LedgerList } from './LedgerList';

const reward: LedgerEntry = {
  contract: 'offchain:reward',
  amount: '1500000000000000000',
  timestamp: 1_700_000_000,
  failed: false,
};

function show(entries: LedgerEntry[], failed = false) {
  const retry = jest.fn();
  render(
    <LedgerList
      currency="tokens"
      failed={failed}
      loaded
      loading={false}
      navigation={{} as never}
      onRefresh={() => undefined}
      refreshing={false}
      retry={retry}
      sections={toSections(entries.map(prepareEntry))}
    />,
  );
  return retry;
}

// Day and amount are the same in both, so keys made from the content would clash; the list uses
// the index.
test('two movements that are alike are two movements', () => {
  show([reward, reward]);
  expect(screen.getAllByText('1.5')).toHaveLength(2);
});

test.each([
  ['no', []],
  ['half a', [reward]],
])('%s ledger is not taken for the whole when the rest could not be loaded', async (_, entries) => {
  const retry = show(entries, true);
  fireEvent.press(await screen.findByText('Try again'));
  expect(screen.queryAllByText('1.5')).toHaveLength(entries.length);
  expect(screen.queryByText('Your transaction list is empty')).toBeNull();
  expect(retry).toHaveBeenCalled();
});
