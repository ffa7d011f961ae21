import { render, screen } from '@testing-library/react-native';

import '@/registerServices';
import type { LedgerEntry } from '@/models/services/WalletService';
import { prepareEntry } from '../tokens/prepareEntry';
import { toSections } from './ledger';
import { LedgerList } from './LedgerList';

test('two movements that are alike are two movements', () => {
  const reward: LedgerEntry = {
    contract: 'offchain:reward',
    amount: '1500000000000000000',
    timestamp: 1_700_000_000,
    failed: false,
  };
  render(
    <LedgerList
      currency="tokens"
      failed={false}
      loaded
      navigation={{} as never}
      onRefresh={() => undefined}
      refreshing={false}
      sections={toSections([reward, reward].map(prepareEntry))}
    />,
  );
  expect(screen.getAllByText('1.5')).toHaveLength(2);
});
