/*
 * Shows the ledger of one gift card as a list that loads in pages of 12 and can be turned around.
 * useCursorPages fetches and joins the pages, CursorList draws them, and each edge becomes a
 * GiftTransaction. The order is local state that only rearranges rows already loaded; it is not
 * among the query's variables, so changing it starts no request.
 */
import { type ReactElement, useMemo, useState } from 'react';

import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { B2 } from '@/kit/typography/texts';
import {
  type GetGiftCardTransactionsLedgerQuery,
  useGetGiftCardTransactionsLedgerQuery,
} from '@/network/graphql/generated';
import { CursorList } from './CursorList';
import { type GiftLedgerOrder, GiftLedgerSortSheet } from './GiftLedgerSortSheet';
import { GiftTransaction } from './GiftTransaction';
import { useCursorPages } from './useCursorPages';
import { useTranslation } from './useTranslation';

type Edge = GetGiftCardTransactionsLedgerQuery['giftCardTransactionLedger']['edges'][number];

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
  const [order, setOrder] = useState<GiftLedgerOrder>('Ascending');
  const pages = useCursorPages(
    useGetGiftCardTransactionsLedgerQuery,
    { first: 12, giftCardGuid: guid },
    'giftCardTransactionLedger',
  );
  const { data } = pages;
  // The copy matters: reverse() works in place and would turn around the memoised array that
  // useCursorPages hands out. With rows 1 to 12 loaded, "Descending" shows 12 down to 1, and row
  // 13 of the next page then lands above them, which is why growsAbove is set for that order.
  const edges = useMemo(() => (order === 'Ascending' ? data : [...data].reverse()), [data, order]);
  return (
    <CursorList
      edges={edges}
      getKey={getKey}
      growsAbove={order === 'Descending'}
      header={
        <Column horizontal="XL" vertical="L">
          {header}
          <Row align="centerBetween">
            <B2 color="secondary">{t(order)}</B2>
            <GiftLedgerSortSheet order={order} setOrder={setOrder} />
          </Row>
        </Column>
      }
      pages={pages}
      renderItem={({ item }) => <GiftTransaction expiresAt={expiresAt} transaction={item.node} />}
    />
  );
}

/**
 * Stands outside the component, so the list gets the same function on every render.
 */
const getKey = ({ node }: Edge) => node.id;
