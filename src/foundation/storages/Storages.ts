import { openEncryptedStore, openStore } from '@/platform/keyValueStore';
import { Storage } from './Storage';

const ACCOUNT_STORES = { user: 'user_', userCache: 'user_cache_', userPortrait: 'user_port_' };

type AccountStore = keyof typeof ACCOUNT_STORES;

/**
 * The stores of the device. Three of them belong to the account that is active, and are missing until
 * one is: read them as `storages.user?.getString(key)`.
 */
export class Storages {
  private _guid = '';
  private sessionStorage?: Storage;
  private appStorage?: Storage;
  private accountStorages: Partial<Record<AccountStore, Storage>> = {};

  /** The signed-in accounts, encrypted. */
  get session(): Storage {
    return (this.sessionStorage ??= new Storage(openEncryptedStore('sessionStorage')));
  }

  /** Settings of the device, whoever is signed in. */
  get app(): Storage {
    return (this.appStorage ??= new Storage(openStore('app')));
  }

  /** Settings and small lists of the account. */
  get user(): Storage | undefined {
    return this.getAccountStorage('user');
  }

  /** Entities, feeds and comments that the account has seen. */
  get userCache(): Storage | undefined {
    return this.getAccountStorage('userCache');
  }

  /** What the account has watched in the portrait bar. */
  get userPortrait(): Storage | undefined {
    return this.getAccountStorage('userPortrait');
  }

  /** Changes to the stores of another account; those of the last one stay on the device. */
  initStores(guid: string): void {
    Object.values(this.accountStorages).forEach((storage) => storage.trim());
    this.accountStorages = {};
    this._guid = guid;
  }

  /** Deletes all that the device holds of an account. */
  deleteStores(guid: string): void {
    if (guid === this._guid) this.initStores('');
    Object.values(ACCOUNT_STORES).forEach((name) => openStore(name + guid).clearAll());
  }

  private getAccountStorage(name: AccountStore): Storage | undefined {
    if (!this._guid) {
      return undefined;
    }
    return (this.accountStorages[name] ??= new Storage(
      openStore(ACCOUNT_STORES[name] + this._guid),
    ));
  }
}
