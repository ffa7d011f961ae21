import { compareStructural, computed } from 'mobx';

import type { LogService } from '@/foundation/log/LogService';
import type { ApiService } from '@/network/rest/ApiService';
import { accountValue } from '@/network/sessions/accountValue';
import type { SessionService } from '@/network/sessions/SessionService';

/** Knows whom the member has blocked, so that nothing of theirs is shown. */
export class BlockListService {
  private readonly guids = accountValue<readonly string[]>('blockedChannels', (stored) =>
    Array.isArray(stored) ? stored : [],
  );
  /** Another set only once it holds others. */
  private readonly set = computed<ReadonlySet<string>>(() => new Set(this.guids.get()), {
    equals: compareStructural,
    keepAlive: true,
  });
  /** How often the member has blocked or unblocked somebody. */
  private changes = 0;

  constructor(
    private readonly api: ApiService,
    private readonly log: LogService,
    private readonly session: Pick<SessionService, 'onLogin'>,
  ) {}

  /** Follows the sign-ins from now on. */
  init(): void {
    this.session.onLogin(() => this.fetch());
  }

  /** The guids of the channels; observable. */
  get blocked(): ReadonlySet<string> {
    return this.set.get();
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
      else if (guids) this.guids.set(guids);
    } catch (failure) {
      this.log.exception('[BlockListService]', failure);
    }
  }

  /** Forgets everybody, on the device too. */
  prune(): void {
    this.guids.set([]);
  }

  has(guid: string): boolean {
    return this.blocked.has(guid);
  }

  getList(): ReadonlySet<string> {
    return this.blocked;
  }

  add(guid: string): void {
    this.changes += 1;
    this.guids.set([...this.blocked, guid]);
  }

  remove(guid: string): void {
    this.changes += 1;
    this.guids.set([...this.blocked].filter((each) => each !== guid));
  }
}
