/*
 * Offers the kinds of ledger movements as a radio filter and hands the chosen key to the store,
 * which replaces its filters and loads the list from the start. The selected key is read back from
 * those filters, so the mark follows the store and not the press.
 */
import { observer } from 'mobx-react-lite';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { RadioFilter } from '../shared/RadioFilter';
import type { TokensTransactionsStore } from './createTokensTransactionsStore';

/** Lets the member choose which movements of tokens show. */
export const TransactionTypeFilter = observer(function TransactionTypeFilter({
  store,
}: {
  store: TokensTransactionsStore;
}) {
  const { i18n } = serviceLocator;
  // The keys of the options are the values that reach the wallet service as transactionType, so
  // they must not be translated or renamed with their labels.
  return (
    <RadioFilter
      heading={i18n.t('wallet.transactions.filterTypes')}
      onChange={store.setTransactionType}
      options={{
        all: i18n.t('wallet.transactions.allFilter'),
        'offchain:reward': i18n.t('wallet.transactions.rewardsFilter', { TENANT }),
        'offchain:boost': i18n.t('wallet.transactions.boostsFilter'),
        'offchain:wire': i18n.t('wallet.transactions.transferFilter'),
      }}
      selected={store.filters.transactionType}
      title={`${i18n.t('filter')} ${i18n.t('wallet.transactions.transactions')}`}
    />
  );
});
