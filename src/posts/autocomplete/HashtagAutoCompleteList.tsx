/*
 * Suggests tags while a hashtag is being written. The hook asks through the shared delayed fetch,
 * and the observer component shows each tag as a pressable row in the shared list, whose empty
 * text needs an answer without an error.
 */
import { observer } from 'mobx-react-lite';

import { MPressable } from '@/kit/buttons/MPressable';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B1 } from '@/kit/typography/texts';

import { SuggestionList, type SuggestionsProps } from './SuggestionList';
import { useSuggestions } from './useSuggestions';

const styles = themedStyleSheet({
  row: ['borderBottomHair', 'bcolorPrimaryBorder', 'paddingHorizontal4x', 'paddingVertical4x'],
});

/** Tags that begin with the query, which has its "#". */
export const useSuggestedHashtags = (query: string, limit = 8) =>
  useSuggestions<{ tags: string[] }>('api/v2/search/suggest/tags', query, limit, {
    dataField: 'tags',
  });

export const HashtagAutoCompleteList = observer(function HashtagAutoCompleteList({
  query,
  onSelect,
  flatListComponent,
}: SuggestionsProps) {
  // Unlike the channel list, this one sends the sign along: "#mo" is asked for as "#mo".
  const { result, loaded, error } = useSuggestedHashtags(query);
  return (
    <SuggestionList
      data={result?.tags ?? []}
      emptyText={loaded && !error && 'No matching tags found'}
      flatListComponent={flatListComponent}
      keyExtractor={(tag) => tag}
      renderItem={({ item }) => <HashtagListItem onPress={() => onSelect(item)} tag={item} />}
    />
  );
});

interface HashtagListItemProps {
  tag: string;
  onPress: () => void;
}

/**
 * The sign is only drawn here. A pick passes on the bare tag, since replaceTypedTag puts the "#"
 * in front itself.
 */
const HashtagListItem = ({ tag, onPress }: HashtagListItemProps) => (
  <MPressable onPress={onPress} style={styles.row}>
    <B1>#{tag}</B1>
  </MPressable>
);
