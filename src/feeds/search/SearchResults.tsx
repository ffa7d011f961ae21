/*
 * Switches the search screen between suggestions and history, depending on whether the search bar
 * store has a text to suggest for. Both take the same props, and one boundary catches the errors
 * of either.
 */
import { observer } from 'mobx-react-lite';

import type { AppNavigation } from '@/frame/navigation/routes';
import { ErrorBoundary } from '@/kit/errors/ErrorBoundary';
import { useStores } from '@/models/stores/useStores';

import { SearchHistory } from './SearchHistory';
import { SearchSuggestions } from './SearchSuggestions';

/** What fits the text in the search field, or what was searched for before. */
export const SearchResults = observer(function SearchResults({
  navigation,
}: {
  navigation: Pick<AppNavigation, 'goBack'>;
}) {
  const { shouldShowSuggested } = useStores().searchBar;
  // One character is enough to leave the history, though suggestions are requested from two on.
  const Results = shouldShowSuggested ? SearchSuggestions : SearchHistory;
  return (
    <ErrorBoundary message="Error displaying results">
      <Results navigation={navigation} />
    </ErrorBoundary>
  );
});
