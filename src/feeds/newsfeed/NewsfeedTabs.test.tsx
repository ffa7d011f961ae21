/*
 * Checks which tabs each kind of network gets, and that a press reaches the store. A small
 * observable stands in for the store, which is enough as the component asks for just two of its
 * members.
 */
import '@/registerServices';
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { observable } from 'mobx';

import * as constants from '@/foundation/config/constants';
import type { FeedType } from '@/models/stores/NewsfeedStore';
import { NewsfeedTabs } from './NewsfeedTabs';

function open(feedType: FeedType) {
  const newsfeed = observable({
    feedType,
    changeFeedType(type: FeedType) {
      newsfeed.feedType = type;
    },
  });
  render(<NewsfeedTabs newsfeed={newsfeed} />);
  return newsfeed;
}

const expectTabs = (titles: string[], selected: string) => {
  const tabs = screen.getAllByRole('tab');
  expect(tabs).toHaveLength(titles.length);
  // getByText throws when a title is missing, so this checks the order of the tabs without an
  // expect.
  tabs.forEach((tab, place) => within(tab).getByText(titles[place]!));
  screen.getByRole('tab', { name: selected, selected: true });
};

// Also puts back the replaced constants, which would otherwise reach later tests.
afterEach(() => jest.restoreAllMocks());

test('members of our own network choose between four feeds', () => {
  const newsfeed = open('latest');
  expectTabs(['For you', 'Latest', 'Top', 'Groups'], 'Latest');
  fireEvent.press(screen.getByText('For you'));
  expect(newsfeed.feedType).toBe('for-you');
});

test('another network has two, also for who has read the feed of groups', () => {
  // This takes effect because the component reads the constants while rendering, not when its
  // module loads.
  jest.replaceProperty(constants, 'IS_TENANT', true);
  jest.replaceProperty(constants, 'NEWSFEED_FORYOU_ENABLED', false);
  // The effect has already run when render returns, so the store has left 'groups' by now.
  expect(open('groups').feedType).toBe('latest');
  expectTabs(['Latest', 'Top'], 'Latest');
});
