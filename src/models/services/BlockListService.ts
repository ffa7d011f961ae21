import { observable, runInAction } from 'mobx';

import type { LogService } from '@/foundation/log/LogService';
import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import type { ApiService } from '@/network/rest/ApiService';
import type { SessionService } from '@/network/sessions/SessionService';

const STORAGE_KEY = 'blockedChannels';

/** Knows whom the member has blocked, so that nothing of theirs is shown. */
export class BlockListService {
  /** The guids of the channels; observable. */
  readonly blocked = observable.set<string>();
  /** How often the member has blocked or unblocked somebody. */
  private changes = 0;

  constructor(
    private readonly api: ApiService,
    private readonly storages: Pick<Storages, 'user'>,
    private readonly log: LogService,
    private readonly session: Pick<SessionService, 'onSession'>,
  ) {}

  /** Follows the sign-ins from now on. */
  init(): void {
    this.session.onSession((token) => (token ? this.load() : this.prune()));
  }

  /** Replaces the list by that of the server. A failure leaves it as it was. */
  async fetch(): Promise<void> {
    const { changes } = this;
    try {
      const { guids } = await this.api.get<{ guids?: string[] }>('api/v1/block', {
        sync: 1,
        limit: 10_000,
      });
      // The answer may not know of a change that was made meanwhile.
      if (changes !== this.changes) await this.fetch();
      else if (guids) this.replace(guids);
    } catch (failure) {
      this.log.exception('[BlockListService]', failure);
    }
  }

  prune(): void {
    this.replace([]);
  }

  has(guid: string): boolean {
    return this.blocked.has(guid);
  }

  getList(): ReadonlySet<string> {
    return this.blocked;
  }

  add(guid: string): void {
    this.changes += 1;
    this.replace([...this.blocked, guid]);
  }

  remove(guid: string): void {
    this.changes += 1;
    this.replace([...this.blocked].filter((each) => each !== guid));
  }

  private async load(): Promise<void> {
    runInAction(() => this.blocked.replace(this.readStored()));
    await this.fetch();
  }

  private readStored(): string[] {
    try {
      return this.storages.user?.getObject<string[]>(STORAGE_KEY) ?? [];
    } catch {
      // It was damaged; the server's list is on its way.
      return [];
    }
  }

  private replace(guids: string[]): void {
    runInAction(() => this.blocked.replace(guids));
    tryStorage(STORAGE_KEY, () => this.storages.user?.setObject(STORAGE_KEY, [...this.blocked]));
  }
}
