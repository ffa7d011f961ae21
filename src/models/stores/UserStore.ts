import { action, makeObservable, observable, observableRef } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { EntityRecord } from '../entities/records';
import { UserModel } from '../entities/UserModel';
import type { SearchHistoryItem } from '../services/SearchBarService';

/** The signed-in member. */
export class UserStore {
  /** Without a guid while nobody is signed in. */
  me = new UserModel();
  searching = false;

  constructor() {
    makeObservable(this, {
      me: observableRef,
      searching: observable,
      setUser: action,
      reset: action,
      toggleSearching: action,
    });
  }

  setUser(record: EntityRecord): void {
    if (record.guid) this.me = UserModel.create(record);
  }

  /** Gets the member from the server; with `keep` the present one shows until then. */
  async load(keep = false): Promise<UserModel> {
    if (!keep) this.reset();
    const { channel } = await serviceLocator.resolve('channel').load('me');
    if (channel) this.setUser(channel);
    return this.me;
  }

  reset(): void {
    this.me = new UserModel();
  }

  setRewards(takesPart: boolean): void {
    this.me.rewards = takesPart;
  }

  setTosLastUpdate(acceptedAt: number): void {
    this.me.last_accepted_tos = acceptedAt;
  }

  toggleSearching(): void {
    this.searching = !this.searching;
  }

  /** Keeps a text that was searched for, or a channel that was picked. */
  searchBarItemTap(item: string | UserModel): void {
    const isChannel = item instanceof UserModel;
    serviceLocator
      .resolve('searchBar')
      .onItemTap(isChannel ? { user: item.toPlainObject() as EntityRecord } : item);
  }

  searchBarClearHistory(): void {
    serviceLocator.resolve('searchBar').clearSearchHistory();
  }

  getSearchHistory(): readonly SearchHistoryItem[] {
    return serviceLocator.resolve('searchBar').getSearchHistory();
  }
}
