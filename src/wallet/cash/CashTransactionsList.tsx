import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import type { AppNavigation } from '@/frame/navigation/routes';
import type { WalletStore } from '../createWalletStore';
import { Header } from '../shared/Header';
import { LedgerList } from '../shared/LedgerList';
import { createCashTransactionsStore } from './createCashTransactionsStore';

interface CashTransactionsListProps {
  navigation: AppNavigation;
  currency: string;
  wallet: WalletStore;
}

/** The dollars that came in, and those that went to the member's bank. */
export const CashTransactionsList = observer(function CashTransactionsList({
  navigation,
  currency,
  wallet,
}: CashTransactionsListProps) {
  const [store] = useState(createCashTransactionsStore);
  useEffect(() => {
    void store.load();
    return store.close;
  }, [store]);
  // What is still to be paid out stands above the list, and has to agree with it.
  const refresh = () => {
    void wallet.loadStripeAccount();
    void store.refresh();
  };
  const loading = store.loading && !store.refreshing;
  return (
    <LedgerList
      currency={currency}
      failed={store.failed}
      header={<Header />}
      loaded={!loading}
      loading={loading}
      navigation={navigation}
      onRefresh={refresh}
      refreshing={store.refreshing}
      retry={store.load}
      sections={store.list}
    />
  );
});
