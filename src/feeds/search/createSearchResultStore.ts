import { runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openScreen } from '@/frame/links/openScreen';
import type { UserModel } from '@/models/entities/UserModel';
import type { SearchHistoryItem } from '@/models/services/SearchBarService';
import type { UserStore } from '@/models/stores/UserStore';
import { LoadGuard } from '@/network/sessions/accountBoundary';

const SHORTEST_QUERY = 2;

/** What the member types into the search bar, and what is offered for it. */
export function createSearchResultStore() {
  const loads = new LoadGuard();
  return {
    /** Nothing until the search was first opened. */
    user: null as UserStore | null,
    searchText: '',
    /** What suggestions are shown for; empty while the history shows. */
    search: '',
    loading: false,
    suggested: [] as UserModel[],
    history: [] as readonly SearchHistoryItem[],

    get shouldShowSuggested(): boolean {
      return this.search !== '';
    },

    setSearchText(text: string): void {
      this.searchText = text;
    },
    setLoading(isLoading: boolean): void {
      this.loading = isLoading;
    },
    setSuggested(channels: UserModel[]): void {
      this.suggested = channels;
    },
    setHistory(history: readonly SearchHistoryItem[]): void {
      this.history = history;
    },

    /** The search was opened. */
    init(user: UserStore): void {
      this.user = user;
      this.history = [...user.getSearchHistory()];
    },

    /** Only what is suggested for the latest text is shown. */
    async input(text: string): Promise<void> {
      const isWanted = loads.start();
      this.searchText = text;
      this.search = text;
      this.loading = text.length >= SHORTEST_QUERY;
      // Those of the text before stay for as long as they fit this one too.
      this.suggested = this.loading ? this.suggested.filter((channel) => fits(channel, text)) : [];
      if (!this.loading) return;
      let suggested: UserModel[] | undefined;
      try {
        suggested = await serviceLocator.resolve('searchBar').getSuggestedSearch(text);
      } catch (failure) {
        if (isWanted()) serviceLocator.log.exception('[SearchResultStore] suggestions', failure);
      }
      if (!isWanted()) return;
      runInAction(() => {
        this.suggested = suggested ?? this.suggested;
        this.loading = false;
      });
    },

    /** A text was searched for, or a channel picked. */
    searchBarItemTap(item: string | UserModel): void {
      this.search = '';
      this.user?.toggleSearching();
      // The history would show a row without a text.
      if (item) this.user?.searchBarItemTap(item);
    },

    setSearchesAndQueryDiscovery(text: string): void {
      this.search = text;
      this.searchText = text;
      this.searchDiscovery();
    },

    searchDiscovery(): void {
      const query = this.searchText;
      openScreen({ path: ['Discovery', 'DiscoverySearch'], type: 'navigate', params: { query } });
      this.searchBarItemTap(query);
    },

    reset(): void {
      loads.cancel();
      this.search = '';
      this.searchText = '';
      this.loading = false;
      this.suggested = [];
      this.history = [];
    },
  };
}

export type SearchResultStore = ReturnType<typeof createSearchResultStore>;

function fits({ username, name }: UserModel, text: string): boolean {
  const wanted = text.replace('@', '').toLowerCase();
  // Some channels have no name.
  return [username, name].some((words?: string | null) => words?.toLowerCase().includes(wanted));
}
