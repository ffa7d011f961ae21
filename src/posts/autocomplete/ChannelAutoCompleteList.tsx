/*
 * Suggests channels while a mention is being written. The hook goes through the shared delayed
 * fetch and turns the records into UserModel instances; the observer component feeds them to the
 * shared list and passes a picked username on together with its channel.
 */
import { observer } from 'mobx-react-lite';

import { ChannelListItem } from '@/kit/channels/ChannelListItem';
import { UserModel } from '@/models/entities/UserModel';

import { SuggestionList, type SuggestionsProps } from './SuggestionList';
import { useSuggestions } from './useSuggestions';

/** Channels whose name begins with the query. */
export const useChannelSuggestion = (query: string, limit = 8) =>
  useSuggestions<{ entities: UserModel[] }>('api/v2/search/suggest/user', query, limit, {
    map: (records) => UserModel.createMany(records),
  });

/** For a mention. */
export const ChannelAutoCompleteList = observer(function ChannelAutoCompleteList({
  query,
  onSelect,
  flatListComponent,
}: SuggestionsProps) {
  const { result, loaded, error } = useChannelSuggestion(query.slice(1));
  return (
    <SuggestionList
      data={result?.entities ?? []}
      emptyText={loaded && !error && 'No matching channels found'}
      flatListComponent={flatListComponent}
      keyExtractor={({ guid }) => guid}
      renderItem={({ item }) => (
        <ChannelListItem
          channel={item}
          hideButtons
          onPress={(channel) => onSelect(channel.username, channel)}
        />
      )}
    />
  );
});
