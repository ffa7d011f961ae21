/*
 * Writes the heading for what is pending, with a fixed reward line below it that has an icon and
 * no amount. The filter appears only when a store is passed, and the store is handed on to it
 * without being read here.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Column } from '@/kit/layout/Column';
import { capitalizeFirst } from '@/kit/layout/capitalizeFirst';
import { Row } from '@/kit/layout/Row';
import { B1 } from '@/kit/typography/texts';
import type { TokensTransactionsStore } from '../tokens/createTokensTransactionsStore';
import { TransactionTypeFilter } from '../tokens/TransactionTypeFilter';
import { AvatarIcon } from './AvatarIcon';

/** What is still to come, above the movements of a ledger; with its filter if it has one. */
export function Header({ store }: { store?: TokensTransactionsStore }) {
  const { i18n } = serviceLocator;
  // The whole translation is lowercased before its first letter is raised, so capitals inside it
  // do not survive.
  return (
    <Column bottom="M">
      <Row align="centerBetween" bottom="M">
        <B1 color="secondary">
          {capitalizeFirst(i18n.t('wallet.transactions.pending').toLowerCase())}
        </B1>
        {store && <TransactionTypeFilter store={store} />}
      </Row>
      <Row align="centerStart">
        <AvatarIcon name="boost" />
        <B1>{i18n.t('wallet.transactions.reward')}</B1>
      </Row>
    </Column>
  );
}
