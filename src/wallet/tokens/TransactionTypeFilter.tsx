import { observer } from 'mobx-react-lite';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { BaseFeedFilter } from '@/kit/sheets/BaseFeedFilter';
import { RadioButton } from '@/kit/sheets/RadioButton';
import { SectionTitle } from '@/kit/sheets/SectionTitle';
import type { TokensTransactionsStore } from './createTokensTransactionsStore';

const TYPES = {
  all: 'allFilter',
  'offchain:reward': 'rewardsFilter',
  'offchain:boost': 'boostsFilter',
  'offchain:wire': 'transferFilter',
} as const;

/** In milliseconds. The sheet is on its way out before the list changes below it. */
const CLOSING_TIME = 200;

/** Lets the member choose which movements of tokens show. */
export function TransactionTypeFilter({ store }: { store: TokensTransactionsStore }) {
  const { i18n } = serviceLocator;
  return (
    <BaseFeedFilter title={`${i18n.t('filter')} ${i18n.t('wallet.transactions.transactions')}`}>
      {(close) => <Types close={close} store={store} />}
    </BaseFeedFilter>
  );
}

const Types = observer(function Types({
  store,
  close,
}: {
  store: TokensTransactionsStore;
  close: () => void;
}) {
  const { i18n } = serviceLocator;
  return (
    <>
      <SectionTitle>{i18n.t('wallet.transactions.filterTypes')}</SectionTitle>
      {Object.entries(TYPES).map(([type, title]) => (
        <RadioButton
          key={type}
          onPress={() => {
            close();
            setTimeout(() => store.setTransactionType(type), CLOSING_TIME);
          }}
          selected={store.filters.transactionType === type}
          title={i18n.t(`wallet.transactions.${title}`, { TENANT })}
        />
      ))}
    </>
  );
});
