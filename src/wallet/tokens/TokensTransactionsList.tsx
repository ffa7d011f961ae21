import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import type { AppNavigation } from '@/frame/navigation/routes';
import type { WalletStore } from '../createWalletStore';
import { Header } from '../shared/Header';
import { LedgerList } from '../shared/LedgerList';
import { createTokensTransactionsStore } from './createTokensTransactionsStore';

interface TokensTransactionsListProps {
  navigation: AppNavigation;
  currency: string;
  wallet: WalletStore;
}

/** What came in and what went out. */
export const TokensTransactionsList = observer(function TokensTransactionsList({
  navigation,
  currency,
  wallet,
}: TokensTransactionsListProps) {
  const [store] = useState(createTokensTransactionsStore);
  useEffect(() => {
    void store.initialLoad();
    // Whatever has changed it is a movement that the list does not have yet, unless the member signs out.
    const stop = reaction(
      () => wallet.balance,
      () => {
        if (wallet.wallet.loaded) void store.refresh();
      },
    );
    return () => {
      stop();
      store.ledger.close();
    };
  }, [store, wallet]);

  // The balance stands above the list, and has to agree with it.
  const refresh = () => {
    void wallet.getTokenAccounts();
    void store.refresh();
  };
  const { list, loading } = store.ledger;
  return (
    <LedgerList
      currency={currency}
      failed={list.errorLoading}
      header={<Header store={store} />}
      loaded={list.loaded}
      loading={loading}
      navigation={navigation}
      onEndReached={store.loadMore}
      onRefresh={refresh}
      refreshing={list.refreshing}
      retry={store.loadMore}
      sections={store.list}
    />
  );
});
