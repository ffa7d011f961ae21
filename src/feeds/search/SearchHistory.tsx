/*
 * Lists earlier searches from the search bar store while there is no text to suggest for. The
 * history mixes plain texts with objects that hold a channel, so it is split into two lists that
 * are drawn one after the other. Tapping a text searches for it again, and tapping a channel
 * leaves the search for that channel.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Row } from '@/kit/layout/Row';
import { MenuItem } from '@/kit/menus/MenuItem';
import { PressableText } from '@/kit/typography/PressableText';
import { H4 } from '@/kit/typography/texts';
import { useStores } from '@/models/stores/useStores';

import { SearchedChannel } from './SearchedChannel';

/** What the member has searched for: first the texts, then the channels. */
export const SearchHistory = observer(function SearchHistory({
  navigation,
}: {
  navigation: Pick<AppNavigation, 'goBack'>;
}) {
  const { i18n } = serviceLocator;
  const { searchBar } = useStores();
  const { history, user } = searchBar;
  if (history.length === 0) return null;

  // The store shows a copy of the member's history that was made when the search opened. Clearing
  // only the member's own would leave the rows on screen, and clearing only the copy would bring
  // them back the next time.
  const clear = () => {
    user?.searchBarClearHistory();
    searchBar.setHistory([]);
  };
  const texts = history.filter((item) => typeof item === 'string');
  // `flatMap` drops the empty arrays that texts and entries without a user turn into. From "bread"
  // and an entry for mateo, `texts` gets "bread" and `channels` gets mateo. The `?.` is there
  // because `typeof null` is "object" too.
  const channels = history.flatMap((item) => (typeof item === 'object' && item?.user) || []);
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <Row align="centerBetween" space="L">
        <H4 accessibilityRole="header">{i18n.t('searchBar.searchHistory')}</H4>
        <PressableText onPress={clear}>{i18n.t('searchBar.clear')}</PressableText>
      </Row>
      {texts.map((text) => (
        <MenuItem
          key={text}
          noBorderTop
          onPress={() => searchBar.setSearchesAndQueryDiscovery(text)}
          title={text}
        />
      ))}
      {channels.map((channel, index) => (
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
