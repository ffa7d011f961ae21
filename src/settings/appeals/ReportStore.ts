import { action, makeObservable, observable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { EntityRecord } from '@/models/entities/records';
import { OffsetListStore } from '@/models/feeds/OffsetListStore';
import type { ReportRecord } from '@/models/services/ReportService';
import { LoadGuard } from '@/network/sessions/accountBoundary';

/** What became of the member's appeal; "review" while there is none. */
export type AppealFilter = 'review' | 'pending' | 'approved' | 'rejected';

/** Something of the member's that the moderators have decided about. */
export interface ReportedRecord extends EntityRecord {
  /** What a comment stands below. */
  entityObj?: EntityRecord;
  params?: { focusedCommentUrn?: string };
}

export interface Appeal {
  guid: string;
  /** In seconds. */
  time_created: number;
  /** What the member has said to the decision. */
  note?: string;
  report: ReportRecord & { entity?: ReportedRecord | null };
}

interface AppealsPage {
  appeals?: Appeal[];
  offset?: string;
}

/** The rows, in the server's order. */
export class ReportListStore extends OffsetListStore<Appeal & { position?: number }> {
  constructor() {
    super('shallow');
  }

  get appeals(): Appeal[] {
    return this.entities;
  }
}

/** The decisions about what the member has written, by the state of the appeal. */
export class ReportStore {
  filter: AppealFilter = 'review';
  loading = false;
  readonly list = new ReportListStore();
  private readonly loads = new LoadGuard();

  constructor() {
    makeObservable(this, {
      filter: observable,
      loading: observable,
      setFilter: action,
      setLoading: action,
    });
  }

  setFilter(filter: AppealFilter): void {
    this.filter = filter;
  }

  setLoading(isLoading: boolean): void {
    this.loading = isLoading;
  }

  /**
   * Loads the next page, unless one is on its way or there is none.
   *
   * @param isAnew loads the first one instead; what is there shows until it comes
   */
  async loadList(isAnew = false): Promise<void> {
    const { filter, list } = this;
    if (this.loading || (list.cantLoadMore() && !isAnew)) return;
    const isWanted = this.loads.start();
    this.setLoading(true);
    runInAction(() => (list.errorLoading = false));
    try {
      const start = isAnew ? '' : list.offset;
      const page = await serviceLocator.resolve('report').get<AppealsPage>(filter, start);
      if (!isWanted() || !page.appeals) return;
      // A later page begins with the last row of the one before.
      const entities = start ? page.appeals.slice(1) : page.appeals;
      list.setList({ entities, offset: page.offset }, !start);
    } catch (failure) {
      if (!isWanted()) return;
      serviceLocator.log.exception('[ReportStore] loadList', failure);
      runInAction(() => (list.errorLoading = true));
    } finally {
      if (isWanted()) this.setLoading(false);
    }
  }

  /** Begins anew: what is still on its way belongs to the list before. */
  reload(): void {
    this.clear();
    void this.loadList();
  }

  /** The same, while the member holds the list down. */
  async refresh(): Promise<void> {
    this.clear();
    this.list.refresh();
    await this.loadList();
    this.list.refreshDone();
  }

  /** For the next account. */
  reset(): void {
    this.clear();
    this.setFilter('review');
  }

  private clear(): void {
    this.loads.cancel();
    this.setLoading(false);
    this.list.refreshDone();
    void this.list.clearList();
  }
}
