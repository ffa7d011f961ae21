/*
 * Renders MediaView with posts and comments made from bare records, and checks what is drawn and
 * where a tap leads. A record's fields decide the kind of medium, so a test changes the kind by
 * changing the record. Navigation is read from the mocks in `screens`, while settings and
 * connectivity are the services that the component itself resolves. As the tests share those
 * services, one that changes the data saver, a constant or the mocks has to put things back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';

import * as constants from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { Image } from '@/platform/Image';
import { InScreen } from '../../testing/InScreen';
import { sandboxFor } from '../../testing/sandboxFor';
import { screens } from '../../testing/signIn';

import { MediaView } from './MediaView';

sandboxFor('ada');

// Forgets the recorded calls but keeps what the mocks do. Tests read `calls[0]` or expect no call
// at all, so a call left from an earlier test would mislead them.
beforeEach(() => jest.clearAllMocks());

/**
 * The name carries the index, so that a tile's test ID tells which picture it shows: index 5
 * becomes `image-5.jpg`.
 */
const picture = (index: number) => ({ src: `${index}.jpg`, width: '4', height: '3' });
const pictures = (count: number) => Array.from({ length: count }, (_, index) => picture(index));
/**
 * A time in whole seconds, as a string: `days(31)` lies 2,678,400 seconds before now.
 */
const days = (count: number) => String(Math.floor(Date.now() / 1000) - count * 86_400);

const show = (record: object, onPress?: () => void) =>
  render(<MediaView entity={ActivityModel.create({ guid: '7', ...record })} onPress={onPress} />, {
    wrapper: InScreen,
  });
/**
 * Lists the tiles in the order of the rendered tree. A single picture has the test ID `Posted
 * Image`, which the pattern does not match.
 */
const getTiles = () => screen.queryAllByTestId(/^image-/).map(({ props }) => props.testID);

// A batch of one is drawn as a single picture and so has no tiles. Four come as the pairs 0 and 2,
// then 1 and 3, which is their order in the tree and not that of the post.
test.each([
  ['one picture alone', 1, []],
  ['three', 3, ['image-0.jpg', 'image-1.jpg', 'image-2.jpg']],
  ['four, two by two', 4, ['image-0.jpg', 'image-2.jpg', 'image-1.jpg', 'image-3.jpg']],
  ['the first, second and last of more', 6, ['image-0.jpg', 'image-1.jpg', 'image-5.jpg']],
])('shows %s', (_name, count, tiles) => {
  show({ custom_type: 'batch', custom_data: pictures(count) });
  expect(getTiles()).toEqual(tiles);
  expect(screen.queryAllByTestId('Posted Image')).toHaveLength(count === 1 ? 1 : 0);
});

test('a tile opens the gallery at its picture, a single picture what is around it', () => {
  show({ custom_type: 'batch', custom_data: pictures(6) });
  fireEvent.press(screen.getByTestId('image-5.jpg'));
  // The last tile is the third on screen but must pass on 5, its place among all six pictures,
  // because the gallery gets the whole post.
  const [name, { initialIndex }] = screens.push.mock.calls[0];
  expect([name, initialIndex]).toEqual(['ImageGallery', 5]);
  const open = jest.fn();
  show({ custom_type: 'batch', custom_data: pictures(1) }, open);
  // `screen` stands for the latest render, so this presses the single picture and not the six from
  // before.
  fireEvent.press(screen.getByTestId('Posted Image'));
  expect(open).toHaveBeenCalledTimes(1);
});

test('a tile that only members see leads to the membership', () => {
  const join = jest.fn();
  show({ custom_type: 'batch', custom_data: pictures(2), site_membership: true }, join);
  fireEvent.press(screen.getByTestId('image-1.jpg'));
  // The tap goes to `onPress` in place of the gallery, hence one call of `join` and no push.
  expect([join.mock.calls.length, screens.push.mock.calls.length]).toEqual([1, 0]);
});

test('the tiles of a revealed post load one by one while data is saved', () => {
  const settings = serviceLocator.resolve('settings');
  settings.setDataSaverMode(true);
  show({ custom_type: 'batch', custom_data: pictures(2), nsfw: [1], mature_visibility: true });
  fireEvent.press(screen.getAllByLabelText('Download')[0]!);
  // The first picture counts as loaded only once its image reports the end. The other tile must
  // still offer its own download afterwards, which leaves one button of two.
  fireEvent(screen.UNSAFE_getAllByType(Image)[0]!, 'loadEnd');
  expect(screen.getAllByLabelText('Download')).toHaveLength(1);
  // The settings outlive this test, so the mode is turned off again; `act` is needed because the
  // mounted tiles may react to it.
  act(() => settings.setDataSaverMode(false));
});

test('the sign on the picture of a video starts it, also while data is saved', () => {
  const settings = serviceLocator.resolve('settings');
  settings.setDataSaverMode(true);
  // Without a `custom_type`, an address makes this a link even though it has a thumbnail, so the
  // embed draws it. The player's `videoId` comes from the path of the address.
  show({ perma_url: 'https://youtu.be/abcdefghijk', thumbnail_src: 'a.jpg', link_title: 'Film' });
  expect(screen.queryByLabelText('Download')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Film' }));
  const player = { videoId: 'abcdefghijk', title: 'Film' };
  expect(screens.navigate).toHaveBeenCalledWith('YoutubePlayer', player);
  act(() => settings.setDataSaverMode(false));
});

// One picture and two pictures take different branches of MediaView, and both must recover.
test.each([1, 2])('what a lost network has cost a post of %i is back with the next', (count) => {
  const connectivity = serviceLocator.resolve('connectivity');
  const connect = (type: string) =>
    act(() => {
      runInAction(() => (connectivity.connectionInfo = { type, isConnected: null }));
    });
  const getImages = () => screen.UNSAFE_queryAllByType(Image);
  show({ custom_type: 'batch', custom_data: pictures(count) });
  connect('none');
  // The list is taken once, before the first error, so images that leave the tree do not disturb
  // the loop.
  for (const image of getImages()) fireEvent(image, 'error', { error: 'No network' });
  expect(getImages()).toHaveLength(0);
  connect('wifi');
  expect(getImages()).toHaveLength(count);
});

test('what an unlocked post holds takes the place of its cover', () => {
  const post = ActivityModel.create({ custom_type: 'batch', paywall: '1' });
  render(<MediaView entity={post} />, { wrapper: InScreen });
  expect(getTiles()).toHaveLength(0);
  // While locked, the batch has no pictures and falls back to the single picture. With two it
  // becomes a grid, but only if MediaView draws again, which it does because it reads `paywall`.
  act(() => post.update({ custom_data: pictures(2), paywall: '' }));
  expect(getTiles()).toHaveLength(2);
});

test('the small card of a link goes on without its picture', () => {
  const entity = ActivityModel.create({
    perma_url: 'https://example.com/a',
    thumbnail_src: 'a.jpg',
  });
  render(<MediaView entity={entity} smallEmbed />, { wrapper: InScreen });
  fireEvent(screen.UNSAFE_getByType(Image), 'error', { error: 'Not found' });
  // Both queries throw when they find nothing, so they are checks in themselves: the host and the
  // picture's place must remain.
  screen.getByText('example.com');
  screen.getByTestId('Posted Image');
});

// The link's own title goes first, then the post's, then the host of the address. Entities are
// decoded on the way, so `&amp;` shows as a plain ampersand.
test.each([
  ['Ham & eggs', { link_title: 'Ham &amp; eggs' }],
  ['It\u2019s', { link_title: null, title: 'It&rsquo;s' }],
  ['example.com', { link_title: null, title: null }],
])('the card of a link says: %s', (shown, record) => {
  show({ perma_url: 'https://example.com/a', ...record });
  screen.getByText(shown);
});

test.each([
  ['a link with a picture is a card', { perma_url: 'https://example.com/a' }, true],
  ['an old post with a picture is a picture', {}, false],
])('%s', (_name, record, isCard) => {
  // The title is one character over the limit: of 201, the card shows 200 and three dots. A
  // picture shows neither title nor host.
  show({ thumbnail_src: 'a.jpg', title: 'T'.repeat(201), ...record });
  screen.getByTestId('Posted Image');
  expect([
    screen.queryByText('example.com') !== null,
    screen.queryByText(`${'T'.repeat(200)}...`) !== null,
  ]).toEqual([isCard, isCard]);
});

test('a comment without media, and a post without any, show nothing', () => {
  // The thumbnail would make an old post a picture, but a comment is never guessed at in this way.
  // Rendered without the wrapper, the JSON holds nothing but MediaView's own output.
  for (const record of [{ type: 'comment', thumbnail_src: 'a.jpg' }, {}]) {
    expect(render(<MediaView entity={ActivityModel.create(record)} />).toJSON()).toBeNull();
  }
});

describe('the videos of members without the plan', () => {
  const gone = 'This video is no longer available.';
  const warning = /Upgrade to plus/;
  // Answers with whether the video is gone and whether the upgrade is suggested. The signed-in
  // member is made the owner, and the session is read at each call, when the test runs.
  const showVideo = (age: number, owner = {}) => {
    const owner_guid = serviceLocator.session.guid;
    show({ custom_type: 'video', time_created: days(age), owner_guid, ownerObj: owner });
    return [screen.queryByText(gone) !== null, screen.queryByText(warning) !== null];
  };

  test('go after 30 days, of which their owner is told', () => {
    // At 29 days the owner is warned, at 31 the video is gone, and with `zuro` on the owner the
    // same 31 days change nothing.
    expect([showVideo(29), showVideo(31), showVideo(31, { zuro: true })]).toEqual([
      [false, true],
      [true, false],
      [false, false],
    ]);
  });

  test('stay in other networks, where nobody is warned', () => {
    jest.replaceProperty(constants, 'IS_TENANT', true);
    expect(showVideo(31)).toEqual([false, false]);
    // Clearing the mocks before each test would not bring the replaced constant back; restoring
    // does.
    jest.restoreAllMocks();
  });
});
