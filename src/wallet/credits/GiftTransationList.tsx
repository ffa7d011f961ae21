import { type ReactElement, useMemo, useState } from 'react';

import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { B2 } from '@/kit/typography/texts';
import {
  type GetGiftCardTransactionsLedgerQuery,
  useGetGiftCardTransactionsLedgerQuery,
} from '@/network/graphql/generated';
import { RadioFilter } from '../shared/RadioFilter';
import { CursorList } from './CursorList';
import { GiftTransaction } from './GiftTransaction';
import { useCursorPages } from './useCursorPages';
import { useTranslation } from './useTranslation';

type Edge = GetGiftCardTransactionsLedgerQuery['giftCardTransactionLedger']['edges'][number];

/** The names are older than what they stand for: "Ascending" begins with the newest. */
type Order = 'Ascending' | 'Descending';

interface GiftTransationListProps {
  guid: string;
  /** Of the card, in seconds. */
  expiresAt: number;
  /** Scrolls away with the list. */
  header: ReactElement;
}

/** What moved the balance of a gift card. */
export function GiftTransationList({ guid, expiresAt, header }: GiftTransationListProps) {
  const t = useTranslation();
  const [order, setOrder] = useState<Order>('Ascending');
  const pages = useCursorPages(
    useGetGiftCardTransactionsLedgerQuery,
    { first: 12, giftCardGuid: guid },
    'giftCardTransactionLedger',
  );
  const { data } = pages;
  const edges = useMemo(() => (order === 'Ascending' ? data : [...data].reverse()), [data, order]);
  return (
    <CursorList
      edges={edges}
      getKey={getKey}
      header={
        <Column horizontal="XL" vertical="L">
          {header}
          <Row align="centerBetween">
            <B2 color="secondary">{t(order)}</B2>
            <RadioFilter
              heading={t('Date')}
              label={t('Sort')}
              onChange={setOrder}
              options={{ Ascending: t('Ascending'), Descending: t('Descending') }}
              selected={order}
            />
          </Row>
        </Column>
      }
      pages={pages}
      renderItem={({ item }) => <GiftTransaction expiresAt={expiresAt} transaction={item.node} />}
    />
  );
}

const getKey = ({ node }: Edge) => node.id;
