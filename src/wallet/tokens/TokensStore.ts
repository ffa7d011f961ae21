import { makeObservable, observable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { OffsetListStore } from '@/models/feeds/OffsetListStore';
import type { LedgerFilters } from '@/models/services/WalletService';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import type { LedgerRow } from '../shared/ledger';
import { prepareEntry } from './prepareEntry';

/** The movements of the member's tokens, page by page. */
export class TokensStore {
  readonly list = new OffsetListStore<LedgerRow & { position?: number }>('shallow');
  loading = false;
  loaded = false;
  private readonly loads = new LoadGuard();

  constructor() {
    makeObservable(this, { loading: observable, loaded: observable });
  }

  /** Loads the next page, unless one is on its way or there is none. */
  async loadTransactionsListAsync(filters: LedgerFilters): Promise<void> {
    if (!this.loading && !this.list.cantLoadMore()) await this.load(filters);
  }

  /** Begins anew: a page that is still on its way belongs to the list before. */
  async refreshTransactionsList(filters: LedgerFilters): Promise<void> {
    this.list.refresh();
    await this.load(filters);
  }

  /** Nobody looks at the list any more. */
  close(): void {
    this.loads.cancel();
  }

  private async load(filters: LedgerFilters): Promise<void> {
    const isWanted = this.loads.start();
    runInAction(() => {
      this.loading = true;
      this.list.errorLoading = false;
    });
    try {
      const wallet = serviceLocator.resolve('wallet');
      let { offset } = this.list;
      let rows: LedgerRow[];
      // A page of which nothing shows would end the list: nobody could reach its end again.
      do {
        const page = await wallet.getFilteredTransactionsLedger(filters, offset);
        rows = page.entities
          .filter(({ failed, contract }) => !failed && contract !== 'withdraw')
          .map(prepareEntry);
        // A mark that comes again would lead around in a circle.
        offset = page.offset && page.offset !== offset ? page.offset : '';
      } while (rows.length === 0 && offset && isWanted());
      if (!isWanted()) return;
      this.list.setList({ entities: rows, offset });
      runInAction(() => (this.loaded = true));
    } catch (failure) {
      serviceLocator.log.exception('[TokensStore]', failure);
      if (isWanted()) runInAction(() => (this.list.errorLoading = true));
    } finally {
      if (isWanted()) {
        runInAction(() => (this.loading = false));
        this.list.refreshDone();
      }
    }
  }
}
