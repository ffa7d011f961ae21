/*
 * Renders the recommendation lists against a sandbox server and checks which rows are left after
 * the member subscribes, joins, blocks or removes. Where the number of channels matters, a fresh
 * reader signs in first, whose subscriptions decide how many are left to recommend. The element
 * then stands beside an AppShield, and its rows are counted by the labels of their buttons.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { AppShield } from '@/kit/buttons/AppShield';
import { DOUBLE_TAP } from '@/kit/buttons/useSingleTap';
import { GroupModel } from '@/models/entities/GroupModel';
import { UserModel } from '@/models/entities/UserModel';
import { getStores } from '@/models/stores/getStores';

import { isNetworkChannel } from '../../../sandbox/data/network';
import { InScreen } from '../../../testing/InScreen';
import { openSandbox } from '../../../testing/openSandbox';
import { signIn } from '../../../testing/signIn';
import { ChannelRecommendation } from './ChannelRecommendation';
import { FeedRecommendation } from './FeedRecommendation';
import { Recommendation } from './Recommendation';

const sandbox = openSandbox();
/**
 * Goes up with each sign-in and never back, so no two tests register the same username.
 */
let reader = 0;

/** Somebody who knows all but so many channels. */
async function signInAsReaderWith(strangers: number): Promise<void> {
  const { members } = sandbox.state;
  // Taken before the new reader is registered, so the reader cannot be among its own strangers.
  const all = members
    .all()
    .filter(({ guid, username }) => !isNetworkChannel(guid) && !username.startsWith('reader'));
  const username = `reader${(reader += 1)}`;
  const { guid } = members.register({
    username,
    email: `${username}@example.com`,
    password: 'Sandbox1!',
  });
  // Network channels and earlier readers are not in `all`, hence not in the slice either, and are
  // followed too. With 4 strangers, just the first four of `all` stay unfollowed.
  members
    .all()
    .filter((member) => !all.slice(0, strangers).includes(member) && member.guid !== guid)
    .forEach((member) => members.subscriptions.set(guid, member.guid, true));
  await signIn(username);
}

const show = (element: ReactElement) =>
  render(
    <>
      {element}
      <AppShield />
    </>,
    { wrapper: InScreen },
  );
/**
 * The optional "d" counts a row both before and after its subscription, so a row that stays is not
 * missed.
 */
const countRows = () => screen.queryAllByLabelText(/^Subscribed?$/).length;

/** The numbers of rows before and after each of two subscriptions. */
async function subscribeTwice(): Promise<number[]> {
  const rows = [countRows()];
  for (let time = 0; time < 2; time += 1) {
    // Measured anew on each pass, as the subscription before has made the list longer.
    const before = getStores().recentSubscriptions.list().length;
    // A string has to match the whole label, so rows that already say "Subscribed" are passed
    // over.
    fireEvent.press(screen.getAllByLabelText('Subscribe')[0]!);
    // Throws unless the shield is up right after the press, before the subscription has gone
    // through.
    screen.getByTestId('doubleTapShield');
    await waitFor(() => expect(getStores().recentSubscriptions.list()).toHaveLength(before + 1));
    rows.push(countRows());
  }
  return rows;
}

describe('the member subscribes to two channels', () => {
  // A grown list takes six places and drops the followed ones only if more entities exist than
  // places. Of 5, four show, then all 5, followed or not. Of 12, four show, then six less one
  // followed, then six less two.
  test.each([
    [4, [4, 4, 4]],
    [5, [4, 5, 5]],
    [12, [4, 5, 4]],
  ])('of %d that the feed brought', async (count, rows) => {
    await signInAsReaderWith(count);
    const { entities } = await serviceLocator.api.get<{ entities: { entity: object }[] }>(
      'api/v3/recommendations',
      { limit: 12 },
    );
    const channels = UserModel.createMany(entities.map(({ entity }) => entity));
    show(<FeedRecommendation entities={channels} location="feed" type="channel" />);
    await expect(subscribeTwice()).resolves.toEqual(rows);
  });

  // Here a followed channel leaves only while more than four are left. Of 5, the first goes and
  // four remain, so the second stays. Of 12, eleven and then ten are left, of which six show.
  test.each([
    [4, [4, 4, 4]],
    [5, [4, 4, 4]],
    [12, [4, 6, 6]],
  ])('of %d that were loaded', async (count, rows) => {
    await signInAsReaderWith(count);
    show(<ChannelRecommendation location="newsfeed" />);
    await screen.findByText('Recommended for you');
    await expect(subscribeTwice()).resolves.toEqual(rows);
  });
});

test('a group that was joined makes room for others', async () => {
  await signInAsReaderWith(0);
  show(<Recommendation location="feed" size={1} type="group" />);
  const join = await screen.findByText('Join');
  const path = 'api/v1/groups/membership/*';
  // The reply takes twice as long as a double tap, which gives the shield time to go before the
  // test looks for it.
  sandbox.faults.add({ path, delay: 2 * DOUBLE_TAP, times: 1 });
  fireEvent.press(join);
  screen.getByTestId('doubleTapShield');
  await waitFor(() => expect(screen.getAllByText('Join')).toHaveLength(3), { timeout: 5000 });
  // Whatever the member does by then is meant.
  expect(screen.queryByTestId('doubleTapShield')).toBeNull();
  // The joined group has left the list; it does not stay with another button.
  expect(screen.queryByText('Leave')).toBeNull();
});

// The list is cut to two before joined groups are dropped, so Group 3 never moves up: with one
// joined only Group 2 is left, with two nothing.
test.each([
  [1, ['Group 2']],
  [2, []],
])('%d groups that the member is in are none to recommend', (joined, shown) => {
  const groups = GroupModel.createMany(
    [1, 2, 3].map((guid) => ({ guid, name: `Group ${guid}`, 'is:member': guid <= joined })),
  );
  show(<FeedRecommendation entities={groups} location="feed" size={2} type="group" />);
  expect(screen.queryAllByText(/^Group/).map(({ props }) => props.children)).toEqual(shown);
  // There is a way to others, even if nothing is left here.
  screen.getByText('See more');
});

test('groups that a feed brings lead to more groups', () => {
  const navigate = jest.spyOn(serviceLocator.navigation, 'navigate').mockReturnValue();
  const groups = GroupModel.createMany([{ guid: 1, name: 'Group 1' }]);
  // The type says "channel", but without a single UserModel among the entities the list is given
  // "group", which decides where the link leads.
  show(<FeedRecommendation entities={groups} location="feed" type="channel" />);
  fireEvent.press(screen.getByText('See more'));
  expect(navigate).toHaveBeenCalledWith('GroupsDiscovery');
});

test('a channel that the member blocks is no longer recommended', () => {
  const channels = UserModel.createMany([
    { guid: '1', name: 'Rude' },
    { guid: '2', name: 'Kind' },
  ]);
  show(<FeedRecommendation entities={channels} location="feed" type="channel" />);
  const blockList = serviceLocator.resolve('blockList');
  act(() => blockList.add('1'));
  expect(screen.queryByText('Rude')).toBeNull();
  screen.getByText('Kind');
  // Undone at the end, so that the block does not outlast this test.
  act(() => blockList.remove('1'));
});

test('what was removed stays away from all feeds, and shows on a channel', async () => {
  await signInAsReaderWith(3);
  getStores().dismissal.dismiss('channel-recommendation:feed');
  show(
    <>
      <ChannelRecommendation location="newsfeed" />
      <ChannelRecommendation location="channel" visible={false} />
      <ChannelRecommendation location="channel" />
    </>,
  );
  // Finds exactly one header or fails: the newsfeed's list is dismissed and the second is not
  // visible, which leaves the third.
  await screen.findByText('Recommended for you');
  await waitFor(() => expect(countRows()).toBe(3));
  expect(screen.queryByLabelText('Menu')).toBeNull();
});

test('the server is told whom the member has begun to follow, and where', async () => {
  await signInAsReaderWith(5);
  const [first] = sandbox.state.members.all();
  const channel = UserModel.create({ guid: first!.guid });
  // Has to come before the list is shown, which reads the recent subscriptions only once, on its
  // first render.
  await channel.toggleSubscription();
  show(<ChannelRecommendation channel={channel} location="channel" />);
  await screen.findByText('Recommended for you');
  // The last such request is the one meant, as other tests ask the same path.
  expect(sandbox.requests.findLast(({ path }) => path === 'api/v3/recommendations')).toMatchObject({
    query: {
      location: 'channel',
      'mostRecentSubscriptions[0]': channel.guid,
      currentChannelUserGuid: channel.guid,
      limit: '12',
    },
  });
});
