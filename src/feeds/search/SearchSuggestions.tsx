/*
 * Shows the suggested channels from the search bar store, below a button that searches for the
 * text itself. Taps work while the keyboard is open, without a first tap to close it.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import type { AppNavigation } from '@/frame/navigation/routes';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { useStores } from '@/models/stores/useStores';

import { FindInDiscoveryButton } from './FindInDiscoveryButton';
import { SearchedChannel } from './SearchedChannel';

/** Channels that fit what is being typed. */
export const SearchSuggestions = observer(function SearchSuggestions({
  navigation,
}: {
  navigation: Pick<AppNavigation, 'goBack'>;
}) {
  const { suggested, loading } = useStores().searchBar;
  // Suggestions that still fit stay visible while new ones load: from "ma" to "mat", mateo
  // remains. With one character nothing loads, and only the button shows.
  if (loading && suggested.length === 0) return <CenteredLoading />;
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <FindInDiscoveryButton />
      {suggested.map((channel, index) => (
        <SearchedChannel
          key={channel.guid}
          channel={channel}
          index={index}
          navigation={navigation}
        />
      ))}
    </ScrollView>
  );
});
