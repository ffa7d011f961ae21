/*
 * Joins the paged ledger with the filters it is asked for and gives the rows as sections by day.
 * Each load passes the current filters to TokensStore, which fills its list, and the computed
 * sections follow from that. A new type replaces the filters and starts the list over.
 */
import dayjs from 'dayjs';
import { observable, observableRef } from 'mobx';

import type { LedgerFilters } from '@/models/services/WalletService';
import { type LedgerSection, toSections } from '../shared/ledger';
import { TokensStore } from './TokensStore';

/** What moved the member's tokens: all of it, or one kind. */
export const createTokensTransactionsStore = () =>
  observable(
    {
      ledger: new TokensStore(),
      filters: {
        transactionType: 'all',
        dateRange: {
          none: true,
          from: dayjs().subtract(1, 'month').toDate(),
          to: dayjs().endOf('day').toDate(),
        },
      } as LedgerFilters,

      get list(): LedgerSection[] {
        // The observable list itself takes ten times as long to go through.
        return toSections(this.ledger.list.entities.slice());
      },

      async initialLoad(): Promise<void> {
        // Has to finish first, so that loading starts from an empty list and not from an old mark.
        await this.ledger.list.clearList();
        await this.loadMore();
      },
      loadMore(): Promise<void> {
        return this.ledger.loadTransactionsListAsync(this.filters);
      },
      refresh(): Promise<void> {
        return this.ledger.refreshTransactionsList(this.filters);
      },
      setTransactionType(transactionType: string): void {
        // A new object, because the filters are observed by reference and a changed field would go
        // unnoticed. Then refresh and not loadMore, which would do nothing while a page is on its
        // way.
        this.filters = { ...this.filters, transactionType };
        void this.refresh();
      },
    },
    { ledger: false, filters: observableRef },
    { autoBind: true },
  );

export type TokensTransactionsStore = ReturnType<typeof createTokensTransactionsStore>;
