import { action, makeObservable, observable, observableShallow } from 'mobx';

interface ListItem {
  _list?: unknown;
  /** The place in the list, from 1. */
  position?: number;
}

export interface OffsetListPage<Item> {
  entities?: readonly Item[];
  /** What the request for the next page sends back; empty at the end. */
  offset?: string;
}

/** A list that its owner loads page by page, each with the server's mark for the next. */
export class OffsetListStore<Item extends ListItem> {
  entities: Item[] = [];
  /** Of the next page; empty before the first and after the last. */
  offset = '';
  loaded = false;
  refreshing = false;
  /** Set by the owner. */
  errorLoading = false;
  readonly metadataService = undefined;

  /** @param observation "shallow" observes the list alone and not what is in its items */
  constructor(observation: 'deep' | 'shallow' = 'deep') {
    makeObservable(this, {
      entities: observation === 'shallow' ? observableShallow : observable,
      offset: observable,
      loaded: observable,
      refreshing: observable,
      errorLoading: observable,
      setList: action,
      remove: action,
      removeIndex: action,
      clearList: action,
      refresh: action,
      refreshDone: action,
    });
  }

  setList({ entities, offset }: OffsetListPage<Item>, replace = false, after?: () => void): void {
    if (entities) {
      const length = replace ? 0 : this.entities.length;
      entities.forEach((item, index) => {
        item._list = this;
        item.position = length + index + 1;
      });
      this.entities.splice(length, this.entities.length - length, ...entities);
    }
    after?.();
    this.loaded = true;
    this.offset = offset ?? '';
  }

  remove(item: Item): void {
    const index = this.getIndex(item);
    if (index >= 0) this.removeIndex(index);
  }

  removeIndex(index: number): void {
    this.entities.splice(index, 1);
  }

  getIndex(item: Item): number {
    return this.entities.indexOf(item);
  }

  async clearList(): Promise<true> {
    this.empty();
    return true;
  }

  /** The member has pulled the list down. The owner loads the first page, then calls `refreshDone`. */
  refresh(): true {
    this.refreshing = true;
    this.empty();
    return true;
  }

  refreshDone(): void {
    this.refreshing = false;
  }

  /** Whether the end of the list is reached. */
  cantLoadMore(): boolean {
    return this.loaded && !this.offset && !this.refreshing;
  }

  private empty(): void {
    this.entities = [];
    this.offset = '';
    this.loaded = false;
    this.errorLoading = false;
  }
}
