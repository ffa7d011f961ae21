import { isEqual } from 'es-toolkit/predicate/isEqual';
import { observable, runInAction } from 'mobx';

import type { LogService } from '@/foundation/log/LogService';
import type { ApiService } from '@/network/rest/ApiService';
import { perAccount } from '@/network/sessions/accountBoundary';
import { accountValue } from '@/network/sessions/accountValue';
import type { SessionService } from '@/network/sessions/SessionService';

interface Notice {
  key: string;
  /** It applies to the member now. */
  should_show: boolean;
}

const SIXTY_DAYS = 60 * 24 * 60 * 60 * 1000;

/** The cards in the newsfeed that ask the member to take a step, such as to verify the e-mail address. */
export class InFeedNoticesService {
  private readonly notices = accountValue<Notice[]>(
    'IN_FEED_NOTICES_DATA',
    (stored = []) => stored,
  );

  /** Keys of the notices that the server has yet to take off its list. */
  private readonly completed = perAccount(() => observable.set<string>());

  /** When each notice was closed last: milliseconds since 1970, as text. */
  private readonly dismissed = accountValue<Record<string, string>>(
    'IN_FEED_NOTICES_DISMISSED',
    (stored = {}) => stored,
  );

  private readonly running = perAccount((): { load?: Promise<void> } => ({}));

  constructor(
    private readonly api: ApiService,
    private readonly log: Pick<LogService, 'exception'>,
    private readonly session: Pick<SessionService, 'onLogin'>,
  ) {}

  /** Follows the sign-ins from now on. */
  init(): void {
    this.session.onLogin(() => this.load());
  }

  /** Asks the server what applies by now. Never fails; until it answers the last notices show. */
  load(): Promise<void> {
    const running = this.running();
    running.load ??= this.fetch().finally(() => {
      running.load = undefined;
    });
    return running.load;
  }

  getNotice(key: string): Notice | undefined {
    if (this.completed().has(key)) return undefined;
    return this.notices.get().find((notice) => notice.key === key);
  }

  visible(key: string): boolean {
    return Boolean(this.getNotice(key)?.should_show) && !this.isDismissed(key);
  }

  /** Hides a notice for sixty days. */
  dismiss(key: string): void {
    this.dismissed.set({ ...this.dismissed.get(), [key]: String(Date.now()) });
  }

  isDismissed(key: string): boolean {
    const dismissedAt = this.dismissed.get()[key];
    return dismissedAt !== undefined && Date.now() - Number(dismissedAt) < SIXTY_DAYS;
  }

  /** The member has taken the step: the notice goes without waiting for the server. */
  markAsCompleted(key: string): void {
    runInAction(() => this.completed().add(key));
  }

  private async fetch(): Promise<void> {
    try {
      const { notices } = await this.api.get<{ notices?: Notice[] }>('api/v3/feed-notices');
      if (!notices) return;
      runInAction(() => {
        this.completed().clear();
        // Cards that stand as before are not drawn again.
        if (!isEqual(notices, this.notices.get())) this.notices.set(notices);
      });
    } catch (failure) {
      this.log.exception('[InFeedNoticesService]', failure);
    }
  }
}
