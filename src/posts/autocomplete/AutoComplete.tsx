import { ChannelAutoCompleteList } from './ChannelAutoCompleteList';
import { HashtagAutoCompleteList } from './HashtagAutoCompleteList';
import type { SuggestionListComponent } from './SuggestionList';
import { type AutoCompleteOptions, useAutoComplete } from './useAutoComplete';

export interface AutoCompleteProps extends AutoCompleteOptions {
  /** A plain list by default. */
  flatListComponent?: SuggestionListComponent;
}

/**
 * Suggestions for the mention or hashtag that is being written. Where they lie, and how they come and
 * go, is up to the field that they belong to.
 */
export function AutoComplete({ flatListComponent, ...options }: AutoCompleteProps) {
  const { query, pick } = useAutoComplete(options);
  if (!query) return null;
  const List = query.startsWith('@') ? ChannelAutoCompleteList : HashtagAutoCompleteList;
  return <List flatListComponent={flatListComponent} onSelect={pick} query={query} />;
}
