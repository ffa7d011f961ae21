import type { ApiService } from '@/network/rest/ApiService';
import { accountValue } from '@/network/sessions/accountValue';
import type { EntityRecord } from '../entities/records';
import { UserModel } from '../entities/UserModel';

/** A text that was searched for, or a channel that was picked. */
export type SearchHistoryItem = string | { user: EntityRecord };

const MOST_KEPT = 15;

export class SearchBarService {
  private readonly history = accountValue<SearchHistoryItem[]>('searchHistory', (stored) =>
    Array.isArray(stored) ? stored.filter(isSearch) : [],
  );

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
    return this.history.get();
  }

  /** Puts a search first, and drops the same one from further back. */
  onItemTap(item: SearchHistoryItem): void {
    const others = this.getSearchHistory().filter((other) => !isSame(item, other));
    this.history.set([item, ...others].slice(0, MOST_KEPT));
  }

  clearSearchHistory(): void {
    this.history.set([]);
  }
}

/** Earlier versions of the app may have left something else. */
const isSearch = (item: SearchHistoryItem | null) =>
  typeof item === 'string' || Boolean(item?.user);

function isSame(one: SearchHistoryItem, other: SearchHistoryItem): boolean {
  if (typeof one === 'string' || typeof other === 'string') return one === other;
  return one.user.guid === other.user.guid;
}
