/*
 * Writes each change of the text to the store, but fetches posts only when the text is submitted;
 * closing empties the search and fetches the feed again.
 */
import { observer } from 'mobx-react-lite';

import { SearchTopBar } from '../SearchTopBar';
import type { ChannelStore } from './createChannelStore';

export interface ChannelSearchFieldProps {
  visible: boolean;
  store: ChannelStore;
  onClose: () => void;
}

/** Looks for posts of the channel. */
export const ChannelSearchField = observer(function ChannelSearchField({
  visible,
  store,
  onClose,
}: ChannelSearchFieldProps) {
  // Chosen dates outlive this: clearSearch then fetches the posts within them.
  const close = () => {
    onClose();
    store.clearSearch();
  };
  const search = () => {
    // What is found are posts.
    store.setTab('feed');
    // Reads the text that setChannelSearch has stored. An empty text without dates does not count
    // as a search.
    store.filterChannelFeed();
  };
  return (
    <SearchTopBar
      onChangeText={(text) => store.setChannelSearch(text)}
      onClosePress={close}
      onSubmitEditing={search}
      placeholder="Search Channel"
      value={store.channelSearch}
      visible={visible}
    />
  );
});
