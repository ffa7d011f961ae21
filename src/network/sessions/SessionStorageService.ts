import type { LogService } from '@/foundation/log/LogService';
import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { AuthType, type Session } from './Session';

const LIST_KEY = 'SESSIONS_DATA';
const INDEX_KEY = 'SESSIONS_ACTIVE_INDEX';

/** Keeps the signed-in accounts from one run to the next. */
export class SessionStorageService {
  /** There may be accounts on the device that could not be read: nothing is written over them. */
  private isUnread = false;

  constructor(
    private readonly storages: Pick<Storages, 'session'>,
    private readonly log: LogService,
  ) {}

  /**
   * The stored accounts that can still be used; nothing when there are none, or the list is damaged. Fails
   * while the phone does not hand out the key to them.
   */
  getAll(): { tokensData: Session[]; activeIndex: number } | null {
    this.isUnread = true;
    const { session: store } = this.storages;
    this.isUnread = false;
    try {
      const stored = store.getObject<{ tokensData: Session[] }>(LIST_KEY);
      if (!stored) return null;
      const active = stored.tokensData[store.getNumber(INDEX_KEY) ?? 0];
      const tokensData = stored.tokensData.filter(isUsable);
      return { tokensData, activeIndex: Math.max(0, active ? tokensData.indexOf(active) : 0) };
    } catch {
      return null;
    }
  }

  saveSessions(sessions: readonly Session[]): void {
    if (this.isUnread) return;
    try {
      this.storages.session.setObject(LIST_KEY, { tokensData: sessions });
    } catch (failure) {
      this.log.exception('[SessionStorage] save', failure);
    }
  }

  saveActiveIndex(index: number): void {
    if (this.isUnread) return;
    tryStorage(INDEX_KEY, () => this.storages.session.set(INDEX_KEY, index));
  }
}

/** A damaged record would keep its owner from signing in again, since the account counts as there. */
function isUsable(session: Session | null): boolean {
  if (!session?.user?.guid) return false;
  return session.authType === AuthType.Cookie
    ? Boolean(session.sessionToken)
    : Boolean(session.accessToken?.access_token && session.refreshToken?.refresh_token);
}
