import type { Storage } from '@/foundation/storages/Storage';
import type { ApiService } from '@/network/rest/ApiService';
import { perAccount } from '@/network/sessions/accountBoundary';
import type { EntityRecord } from '../entities/records';
import { UserModel } from '../entities/UserModel';

/** A text that was searched for, or a channel that was picked. */
export type SearchHistoryItem = string | { user: EntityRecord };

const STORAGE_KEY = 'searchHistory';
const MOST_KEPT = 15;

export class SearchBarService {
  private readonly held = perAccount(({ user }) => ({ store: user, history: readHistory(user) }));

  constructor(private readonly api: ApiService) {}

  async getSuggestedSearch(q: string, limit = 10): Promise<UserModel[]> {
    const { entities } = await this.api.get<{ entities?: EntityRecord[] }>(
      'api/v2/search/suggest',
      { q, limit },
    );
    return UserModel.createMany(entities);
  }

  /** The latest searches of the member, the last one first. */
  getSearchHistory(): readonly SearchHistoryItem[] {
    return this.held().history;
  }

  /** Puts a search first, and drops the same one from further back. */
  onItemTap(item: SearchHistoryItem): void {
    const others = this.getSearchHistory().filter((other) => !isSame(item, other));
    this.keep([item, ...others].slice(0, MOST_KEPT));
  }

  clearSearchHistory(): void {
    this.keep([]);
  }

  private keep(history: SearchHistoryItem[]): void {
    const held = this.held();
    held.history = history;
    held.store?.setObject(STORAGE_KEY, history);
  }
}

function isSame(one: SearchHistoryItem, other: SearchHistoryItem): boolean {
  if (typeof one === 'string' || typeof other === 'string') return one === other;
  return one.user.guid === other.user.guid;
}

function readHistory(store?: Storage): SearchHistoryItem[] {
  try {
    const stored = store?.getObject<SearchHistoryItem[]>(STORAGE_KEY);
    return Array.isArray(stored) ? stored : [];
  } catch {
    return [];
  }
}
