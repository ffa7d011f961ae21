/*
 * Joins the status filter, the query and the paged list: choosing a status re-renders with that
 * status given to `useGetGiftCards`, and `CursorList` draws the pages it returns. The caller's
 * header and the filter go in together as the list's header.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { type ReactElement, useState } from 'react';

import { Row } from '@/kit/layout/Row';
import { B1 } from '@/kit/typography/texts';
import type { GetGiftCardsQuery } from '@/network/graphql/generated';
import { CursorList } from './CursorList';
import { GiftCardRow } from './GiftCardRow';
import { GiftCardStatusFilter } from './GiftCardStatusFilter';
import { type GiftCardStatus, useGetGiftCards } from './useGetGiftCards';
import { useTranslation } from './useTranslation';

type Edge = GetGiftCardsQuery['giftCards']['edges'][number];

/** The member's gift cards, below whatever scrolls away with them. */
export function GiftCardList({ header }: { header: ReactElement }) {
  const t = useTranslation();
  const [status, setStatus] = useState<GiftCardStatus>('Active');
  const pages = useGetGiftCards(status);
  // `CursorList` shows the empty text after a successful load, so neither a running nor a failed
  // one claims that there are no credits.
  return (
    <CursorList
      empty={
        <B1 align="center" color="secondary" horizontal="XL" vertical="XL">
          {t('No Credits')}
        </B1>
      }
      getKey={getKey}
      header={
        <>
          {header}
          <Row align="centerEnd" bottom="L" horizontal="XL">
            <GiftCardStatusFilter setStatus={setStatus} status={status} />
          </Row>
        </>
      }
      pages={pages}
      renderItem={renderCard}
    />
  );
}

/**
 * This and `renderCard` live outside the component, so the list gets the same functions on every
 * render. They are read when the component renders, by which time the module has set them.
 */
const getKey = ({ node }: Edge) => node.guid;
const renderCard: ListRenderItem<Edge> = ({ item }) => <GiftCardRow card={item.node} />;
