/*
 * Checks that the sentence about having no posts appears only for the whole feed, and gives way to
 * a general one once a search or the scheduled posts narrow it.
 */
import { act, render, screen } from '@testing-library/react-native';

import { InScreen } from '../../../testing/InScreen';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createChannelStore } from './createChannelStore';
import { EmptyChannelFeed } from './EmptyChannelFeed';

sandboxFor('ada');

// Ada is signed in, so the first row takes the owner's path and the second a visitor's.
test.each([
  ['ada', 'Your feed is empty'],
  ['linus', "@linus hasn't posted anything yet"],
])('only where all posts would show is %s said to have none', async (username, noPosts) => {
  const store = createChannelStore();
  await store.initialLoad({ username });
  // Rendered without a list, so the text shows whatever the feed holds.
  render(<EmptyChannelFeed channel={store.channel!} store={store} />, { wrapper: InScreen });
  expect(screen.getByText(noPosts)).toBeTruthy();

  act(() => {
    store.setChannelSearch('zeppelin');
    store.filterChannelFeed();
  });
  expect(screen.getByText('Sorry the list is empty')).toBeTruthy();
  expect(screen.queryByText(noPosts)).toBeNull();

  act(() => store.clearSearch());
  expect(screen.getByText(noPosts)).toBeTruthy();
  // Scheduled posts alone are a part of the feed too.
  act(() => store.toggleScheduled());
  expect(screen.queryByText(noPosts)).toBeNull();
});
