import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { getPersistedReply, persistReply } from './persistedReplies';

export interface ApiFetchOptions<Result, Reply = Result> {
  /** The URL query of a GET, the body of other methods. */
  params?: object;
  /** Whether the list of a reply takes the place of the one before, or follows it. */
  updateStrategy?: 'replace' | 'merge';
  /** The member of the reply that holds the list: "entities". Empty when the reply itself is the list. */
  dataField?: string;
  /** The member of the reply that says where the next page begins: "load-next". */
  offsetField?: string;
  /** Makes rows of the records of a reply. */
  map?: (records: never[]) => unknown[];
  /** Makes the new result of a reply and the result before it, instead of all the above. */
  updateState?: (reply: Reply, previous?: Result) => Result;
  /** Shows the last reply, which stays on the device, until the new one comes. */
  persist?: boolean;
  /** How often a failed request is sent again; 0 for as long as it fails. Without it never. */
  retry?: number;
  /** In milliseconds; 3000 without it. */
  retryDelay?: number;
  /** Nothing is loaded but by `fetch`. */
  skip?: boolean;
  /** Nothing is loaded before the parameters change. */
  noPreload?: boolean;
  /** Loads when the screen comes into view and there is no result yet. */
  loadOnFocus?: boolean;
  /** Loads each time the screen comes into view. */
  refreshOnFocus?: boolean;
}

type Method = 'get' | 'post' | 'put' | 'delete';

type Fields = Record<string, unknown>;

/** Where a reply holds its list. */
type ListPlace = Pick<ApiFetchOptions<unknown>, 'dataField' | 'offsetField'>;

/** What one view knows from one address of the server, and how its requests are doing. Observable. */
export class ApiFetchStore<Result, Reply = Result> {
  result?: Result = undefined;
  /** At least one request has succeeded. */
  loaded = false;
  /** Why the last request failed. */
  error: unknown = null;

  private requests = 0;
  private refreshes = 0;
  private retryCount = 0;
  private retryTimer?: ReturnType<typeof setTimeout>;
  /** Where the last request went, with its parameters. */
  private address?: string;
  /** What shows from the device until the server answers, and the result without it. */
  private stored?: { address: string; before?: Result };

  constructor(
    private path: string,
    private readonly method: Method = 'get',
    private options: ApiFetchOptions<Result, Reply> = {},
  ) {
    makeObservable<this, 'requests' | 'refreshes'>(this, {
      result: observableRef,
      loaded: observable,
      error: observableRef,
      requests: observable,
      refreshes: observable,
      loading: computed,
      refreshing: computed,
      setResult: action,
    });
  }

  get loading(): boolean {
    return this.requests > 0;
  }

  /** A refresh is under way, as opposed to a first or a further page. */
  get refreshing(): boolean {
    return this.refreshes > 0;
  }

  setResult(result?: Result): void {
    this.result = result;
  }

  /** Takes over what the view asks for, without loading it. */
  setSource(path: string, options: ApiFetchOptions<Result, Reply>): void {
    this.path = path;
    this.options = options;
  }

  /** The view is gone: nothing is waited for or tried again. */
  close(): void {
    this.address = undefined;
    clearTimeout(this.retryTimer);
    serviceLocator.api.abort(this);
  }

  /** Loads what the view asks for, unless that was asked for last. */
  follow(): void {
    const { skip, noPreload, loadOnFocus } = this.options;
    const address = this.getAddress();
    if (skip || address === this.address) return;
    const waits = this.address === undefined && (noPreload || loadOnFocus);
    if (waits) this.address = address;
    else void this.fetch().catch(ignore);
  }

  /** The screen has come into view. */
  onFocus(): void {
    const { skip, loadOnFocus, refreshOnFocus } = this.options;
    if (skip || this.loading) return;
    const hasResult = this.result !== undefined;
    if (refreshOnFocus && hasResult) void this.refresh().catch(ignore);
    else if (refreshOnFocus || (loadOnFocus && !hasResult)) void this.fetch().catch(ignore);
  }

  /** Loads anew, in place of all the pages that are there. */
  refresh = async (
    params?: object,
    overrides?: ApiFetchOptions<Result, Reply>,
  ): Promise<Result | undefined> => {
    const count = (step: number) => runInAction(() => (this.refreshes += step));
    count(1);
    try {
      return await this.fetch(params, { ...overrides, updateStrategy: 'replace' });
    } finally {
      count(-1);
    }
  };

  /**
   * Sends a request and answers with the new result. Of several GETs only the latest is answered; the
   * others fail as cancelled.
   */
  fetch = (
    params?: object,
    overrides?: ApiFetchOptions<Result, Reply>,
  ): Promise<Result | undefined> => {
    this.retryCount = 0;
    return this.request(params ?? this.options.params ?? {}, overrides);
  };

  private async request(
    params: object,
    overrides?: ApiFetchOptions<Result, Reply>,
  ): Promise<Result | undefined> {
    clearTimeout(this.retryTimer);
    const options = { ...this.options, ...overrides };
    const address = this.getAddress(params);
    this.address = address;

    if (options.persist && this.stored?.address !== address) this.showStored(address, options);
    runInAction(() => {
      this.requests += 1;
      this.error = null;
    });
    try {
      const reply = endAfterEmptyPage(await this.send(params), options);
      const { stored } = this;
      const isStored = stored?.address === address && !options.updateState;
      const result = combine(reply, isStored ? stored.before : this.result, options);
      this.stored = undefined;
      runInAction(() => {
        this.result = result;
        this.loaded = true;
      });
      if (options.persist) persistReply(address, reply);
      return result;
    } catch (failure) {
      if (!isAbort(failure)) {
        runInAction(() => (this.error = failure));
        this.retryLater(params, options, overrides);
      }
      throw failure;
    } finally {
      runInAction(() => (this.requests -= 1));
    }
  }

  private send(params: object): Promise<Reply> {
    const { api } = serviceLocator;
    return this.method === 'get'
      ? api.get<Reply>(this.path, params, this)
      : api[this.method]<Reply>(this.path, params);
  }

  private showStored(address: string, options: ApiFetchOptions<Result, Reply>): void {
    const reply = getPersistedReply<Reply>(address);
    if (reply === undefined) return;
    const before = this.result;
    try {
      this.setResult(combine(reply, before, options));
      this.stored = { address, before };
    } catch (failure) {
      // An update of the app may have come between, which reads it in another way.
      serviceLocator.log.exception('[ApiFetchStore] stored reply', failure);
    }
  }

  private retryLater(
    params: object,
    { retry, retryDelay = 3000 }: ApiFetchOptions<Result, Reply>,
    overrides?: ApiFetchOptions<Result, Reply>,
  ): void {
    if (retry === undefined || (retry > 0 && this.retryCount >= retry)) return;
    this.retryCount += 1;
    clearTimeout(this.retryTimer);
    this.retryTimer = setTimeout(
      () => void this.request(params, overrides).catch(ignore),
      retryDelay,
    );
  }

  private getAddress(params = this.options.params ?? {}): string {
    return `${this.path}?${JSON.stringify(params)}`;
  }
}

/** Nobody waits for the outcome; the view reads it from the store. */
function ignore(): void {}

function combine<Result, Reply>(
  reply: Reply,
  previous: Result | undefined,
  options: ApiFetchOptions<Result, Reply>,
): Result {
  if (options.updateState) return options.updateState(reply, previous);
  const { map, updateStrategy } = options;
  const records = readList(reply, options) as never[];
  const rows = map ? map(records) : records;
  const list = updateStrategy === 'merge' ? [...readList(previous, options), ...rows] : rows;
  const dataField = getDataField(options);
  return (dataField ? { ...reply, [dataField]: list } : list) as Result;
}

/** An empty page ends the list, even if the server names a further one. */
function endAfterEmptyPage<Reply>(reply: Reply, options: ListPlace): Reply {
  if (!getDataField(options) || readList(reply, options).length > 0) return reply;
  const { [options.offsetField ?? 'load-next']: _end, ...others } = reply as Fields;
  return others as Reply;
}

function readList(source: unknown, options: ListPlace): unknown[] {
  const dataField = getDataField(options);
  return ((dataField ? (source as Fields | undefined)?.[dataField] : source) ?? []) as unknown[];
}

/** The member may also be there without a value, which is the same as empty. */
function getDataField(options: ListPlace): string | undefined {
  return 'dataField' in options ? options.dataField : 'entities';
}
