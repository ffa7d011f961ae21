/*
 * Loads the member's Stripe transactions and turns them into ledger rows, which `list` groups into
 * sections. `load` passes a good answer to `setEntities`, and `refresh` wraps `load` with a flag
 * of its own. A guard drops answers that a later load or `close` has made stale. `loading` starts
 * as true, so a screen can wait before the first request is made.
 */
import dayjs from 'dayjs';
import { observable, observableRef, runInAction } from 'mobx';

import '@/foundation/i18n/dates';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { EntityRecord } from '@/models/entities/records';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import {
  type Delta,
  getOtherUser,
  type LedgerRow,
  type LedgerSection,
  toSections,
} from '../shared/ledger';

/** What the payment processor has taken in or paid out for the member. */
interface CashTransaction {
  type: string;
  /** In cents; below 0 for what went out. */
  net: number;
  /**
   * In seconds since 1970, as `dayjs.unix` reads it.
   */
  timestamp: number;
  customer_user?: EntityRecord;
}

/** What moved the member's dollars. The server sends all of it at once. */
export function createCashTransactionsStore() {
  const loads = new LoadGuard();
  return observable(
    {
      loading: true,
      refreshing: false,
      /** The last attempt to load has failed. */
      failed: false,
      entities: [] as LedgerRow[],

      // Follows `entities` by reference, so rows have to be replaced as a whole; pushing into the
      // array would go unnoticed.
      get list(): LedgerSection[] {
        return toSections(this.entities);
      },

      async load(): Promise<void> {
        // Taken before the request, so that a load started meanwhile makes this one stale.
        const isWanted = loads.start();
        this.setLoading(true);
        try {
          const { transactions } = await serviceLocator.api.get<{
            transactions: CashTransaction[];
          }>('api/v2/payments/stripe/transactions', {}, this);
          // A stale answer also leaves `loading` alone, as the newer load will end it.
          if (isWanted()) this.setEntities(transactions);
        } catch (failure) {
          // The error of a dropped request is neither logged nor shown.
          if (!isWanted()) return;
          serviceLocator.log.exception('[CashTransactionsStore]', failure);
          // After an `await` the code is no longer inside the action, hence the wrapper.
          runInAction(() => (this.failed = true));
          this.setLoading(false);
        }
      },

      async refresh(): Promise<void> {
        this.refreshing = true;
        // `load` catches a failed request itself, so the flag below is cleared then too.
        await this.load();
        runInAction(() => (this.refreshing = false));
      },

      setEntities(transactions: CashTransaction[]): void {
        this.entities = transactions.map(toRow);
        // Cleared on success alone: an earlier failure stays visible while a retry runs.
        this.failed = false;
        this.setLoading(false);
      },

      setLoading(loading: boolean): void {
        this.loading = loading;
      },

      /** The list is gone. */
      close(): void {
        // Cancelled before the abort, so that an error caused by it finds the load unwanted.
        loads.cancel();
        serviceLocator.api.abort(this);
      },
    },
    { entities: observableRef },
    { autoBind: true },
  );
}

function toRow(transaction: CashTransaction): LedgerRow {
  const { type, net, timestamp } = transaction;
  const time = dayjs.unix(timestamp);
  return {
    superType: type,
    amount: net / 100,
    delta: getDelta(transaction),
    date: time.format('ddd MMM Do'),
    displayTime: time.format('hh:mm a'),
    otherUser: getUser(transaction),
  };
}

function getDelta({ type, net }: CashTransaction): Delta {
  // Comes before the look at the sign: a payout of -4000 is neutral, a refund of -250 negative.
  if (type === 'payout') return 'neutral';
  return net < 0 ? 'negative' : 'positive';
}

function getUser({ type, customer_user: payer }: CashTransaction): LedgerRow['otherUser'] {
  // The pattern matches anywhere in the type, so a longer type that contains `wire` names its
  // payer too.
  return payer && /wire|supervelm/.test(type) ? getOtherUser(payer, true) : null;
}
