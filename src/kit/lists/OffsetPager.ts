import { ApiFetchStore } from '@/network/rest/ApiFetchStore';

const PAGE_LENGTH = 12;
const START = { page: 1, cursor: '', hasMore: true };

export interface PagedSource<Row> {
  /** Relative REST path of the list. */
  fetchEndpoint: string;
  /** The member of the reply that holds the entries; empty when the reply itself is the list. */
  endpointData?: string;
  /**
   * Further parameters; they win over the list's own, such as `limit`. When they alone change, what they
   * bring follows the rows that are there: to filter by them, give the list another key.
   */
  params?: Readonly<Record<string, unknown>>;
  /** Asks by row number instead of by the mark that the last reply gave for the next page. */
  offsetPagination?: boolean;
  /** The parameter that says where a page begins; "offset" without it. */
  offsetField?: string;
  /** Makes rows of the entries of one page. */
  map?: (entries: never[]) => Row[];
}

type Reply<Row> = Row[] | (Record<string, Row[]> & { 'load-next'?: string });
type Strategy = 'replace' | 'merge';

/** Reads a list page by page, with one request for each step. Its store says how that is doing. */
export class OffsetPager<Row> {
  readonly store: ApiFetchStore<Reply<Row>>;
  private position = START;
  private lastStrategy: Strategy = 'replace';
  private list?: string;
  private params?: string;
  private lastUrn?: string;

  constructor(private source: PagedSource<Row>) {
    this.store = new ApiFetchStore(source.fetchEndpoint);
    this.setSource(source);
  }

  /** Nothing before the first reply. */
  get rows(): Row[] | undefined {
    const { result } = this.store;
    return Array.isArray(result) ? result : result?.[this.source.endpointData ?? ''];
  }

  /** Takes over what the view asks for, without loading it. */
  setSource(source: PagedSource<Row>): void {
    this.source = source;
    this.store.setSource(source.fetchEndpoint, {
      dataField: source.endpointData || undefined,
      map: this.keepPage,
    });
  }

  /** Loads what the view asks for, unless that was asked for last. */
  follow(): void {
    const { fetchEndpoint, offsetPagination = false } = this.source;
    const list = `${fetchEndpoint} ${offsetPagination}`;
    const params = JSON.stringify(this.source.params);
    const isSameList = list === this.list;
    if (isSameList && params === this.params) return;
    this.list = list;
    this.params = params;
    if (!isSameList) {
      this.position = START;
      this.store.setResult(undefined);
    }
    this.load(isSameList ? 'merge' : 'replace');
  }

  /** The end of the list is in sight. */
  loadMore = (): void => {
    const { result, loading, error } = this.store;
    if (loading || error || !result) return;
    const { page, cursor, hasMore } = this.position;
    if (this.source.offsetPagination) {
      if (!hasMore) return;
      this.position = { ...START, page: page + 1 };
    } else {
      const next = Array.isArray(result) ? undefined : result['load-next'];
      if (!next || next === cursor) return;
      this.position = { ...START, cursor: next };
    }
    this.load('merge');
  };

  /** Begins anew; the rows stay until the answer comes. */
  refresh = (): void => {
    if (this.store.loading) return;
    this.position = START;
    this.load('replace', this.store.refresh);
  };

  /** Repeats the request that failed. */
  retry = (): void => this.load(this.lastStrategy);

  private load(updateStrategy: Strategy, fetch = this.store.fetch): void {
    this.lastStrategy = updateStrategy;
    // Whoever draws the list reads the failure from the store.
    fetch(this.getParams(), { updateStrategy }).catch(() => undefined);
  }

  private getParams(): Record<string, unknown> {
    const { offsetPagination, offsetField = 'offset', params } = this.source;
    const { page, cursor } = this.position;
    const all: Record<string, unknown> = { limit: PAGE_LENGTH, [offsetField]: cursor, ...params };
    if (offsetPagination) all[offsetField] = (page - 1) * Number(all.limit);
    return all;
  }

  private readonly keepPage = (entries: never[]): Row[] => {
    if (entries.length === 0) this.position = { ...this.position, hasMore: false };
    const [first, last] = [entries[0], entries.at(-1)].map(
      (entry?: { urn?: string }) => entry?.urn,
    );
    // Some lists begin a page with the last entry of the one before.
    const isRepeated =
      this.lastStrategy === 'merge' && first !== undefined && first === this.lastUrn;
    this.lastUrn = last;
    const page = isRepeated ? entries.slice(1) : entries;
    return this.source.map ? this.source.map(page) : page;
  };
}
