/*
 * Renders whole posts and checks what the viewer sees, what a tap opens and what a video is told.
 * The media view is replaced by one that writes its commands to `mockPlayers`, and the navigation
 * by an object whose `push` is a spy; both are emptied before each test. Session, settings, player
 * and block list are shared by the tests as well, so a test that changes one of them puts it back
 * at its end.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type Ref, useImperativeHandle } from 'react';

import '@/registerServices';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { updateAll } from '@/models/entities/viewerChanges';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { setClipboard } from '@/platform/clipboard';

import { Activity, type ActivityHandle, type ActivityProps } from './Activity';

/** What the videos were told, by the guids of their posts. */
const mockPlayers: string[] = [];
function MockMediaView({ entity, ref }: { entity: { guid: string }; ref: Ref<object> }) {
  // Without a list of dependencies the handle is made anew at each render, so a reused row writes
  // the guid of the post it shows now.
  useImperativeHandle(ref, () => ({
    playVideo: (sound?: boolean) => mockPlayers.push(`play ${entity.guid} ${sound}`),
    pauseVideo: () => mockPlayers.push(`pause ${entity.guid}`),
  }));
  return null;
}
// Jest moves these calls above the imports and lets their factories use outer names only if they
// begin with `mock`, in either case. `MockMediaView` is a function declaration and thus exists
// that early, while `mockPlayers` is not touched before a command comes in.
jest.mock('@/media/MediaView', () => ({ MediaView: MockMediaView }));
jest.mock('@/kit/icons/VectorIcon', () => ({ VectorIcon: () => null }));
jest.mock('@/platform/clipboard', () => ({ setClipboard: jest.fn() }));

const push = jest.fn();
/**
 * A navigation whose stack holds just the named route; with `isFocused` false it plays a screen
 * that lies under another.
 */
const on = (route: string, isFocused = true) =>
  ({
    push,
    getState: () => ({ index: 0, routes: [{ name: route }] }),
    isFocused: () => isFocused,
  }) as unknown as AppNavigation;
const feed = on('MainFeed');

const ada = { guid: '8', username: 'ada' };
const ines = { guid: '9', username: 'ines' };
/**
 * The record is spread last, so an owner named in it replaces Ines.
 */
const createPost = (record: object) =>
  ActivityModel.create({ owner_guid: ines.guid, ownerObj: ines, ...record });

/**
 * Apart from `show`, so that `rerender` can draw another post in the same row. A `navigation`
 * among the props replaces the feed.
 */
const draw = (props: ActivityProps) => <Activity navigation={feed} {...props} />;
const show = (entity: ActivityModel, props?: Partial<ActivityProps>) =>
  render(draw({ entity, ...props }), { wrapper: StoresProvider });

beforeEach(() => {
  // Emptied in place, since the mocked view writes to this very array.
  mockPlayers.length = 0;
  push.mockClear();
});

describe('a video', () => {
  const createVideo = (guid: string, record?: object) =>
    createPost({ guid, custom_type: 'video', ...record });

  test('plays while its post is on the screen, also in a row that showed another post', () => {
    const [first, second] = [createVideo('1'), createVideo('2')];
    const { rerender } = show(first);
    act(() => first.setVisible(true));
    // The pause comes from drawing a post that is not visible yet, the play from its becoming
    // visible. `undefined` means that nothing was said about sound.
    expect(mockPlayers).toEqual(['pause 1', 'play 1 undefined']);

    rerender(draw({ entity: second }));
    // The row has let go of the first post, so this must not reach the player: no second `pause 1`
    // appears below.
    act(() => first.setVisible(false));
    act(() => second.setVisible(true));
    expect(mockPlayers.slice(2)).toEqual(['pause 2', 'play 2 undefined']);
    act(() => second.setVisible(false));
  });

  test('has sound on the screen of its post', () => {
    // Visible from the start, so drawing the post is enough to play it, with no pause before.
    const post = createVideo('1', { is_visible: true });
    show(post, { navigation: on('Activity') });
    expect(mockPlayers).toEqual(['play 1 true']);
  });

  test('does not start under another screen, nor takes the place of a song', () => {
    const post = createVideo('1', { is_visible: true });
    show(post, { navigation: on('MainFeed', false) });
    expect(mockPlayers).toEqual([]);

    const { player } = serviceLocator.resolve('audioPlayer');
    player.add({ id: '2', title: 'Song', url: 'https://example.com/song.mp3' });
    player.play();
    show(post);
    // The song turns the argument from `undefined` into `false`, a start without sound. The list
    // was still empty after the unfocused screen, so this is the only command.
    expect(mockPlayers).toEqual(['play 1 false']);
    player.reset();
  });

  test('does not start by itself where the viewer or the data saver is against it', () => {
    const settings = serviceLocator.resolve('settings');
    const me = serviceLocator.session.getUser();
    const post = createVideo('1');
    show(post);
    // Drops the pause that came from drawing the hidden post.
    mockPlayers.length = 0;

    settings.setDataSaverMode(true);
    act(() => post.setVisible(true));
    act(() => post.setVisible(false));
    settings.setDataSaverMode(false);
    me.disable_autoplay_videos = true;
    act(() => post.setVisible(true));
    act(() => post.setVisible(false));
    // One pause for each round, sent as the post leaves the screen, and no play in between.
    expect(mockPlayers).toEqual(['pause 1', 'pause 1']);

    me.disable_autoplay_videos = false;
    act(() => post.setVisible(true));
    // With both obstacles gone the same post plays, which shows that they were what kept it still.
    expect(mockPlayers.at(-1)).toBe('play 1 undefined');
    act(() => post.setVisible(false));
  });

  test('that the plan opens starts by itself only for those who have the plan', () => {
    const settings = { zuro: { support_tier_urn: 'plan' } };
    // Makes the plan the very tier that the posts ask for. `settings` is an accessor, hence the
    // spy on its `get`.
    jest.spyOn(serviceLocator.config, 'settings', 'get').mockReturnValue(settings as never);
    const wire_threshold = { support_tier: { urn: 'plan' } };
    show(createVideo('1', { is_visible: true, wire_threshold }));
    expect(mockPlayers).toEqual([]);

    const me = serviceLocator.session.getUser();
    me.zuro = true;
    // Another video, drawn after the viewer has got the plan; the first one was drawn without it
    // and stays silent.
    show(createVideo('2', { is_visible: true, wire_threshold }));
    expect(mockPlayers).toEqual(['play 2 undefined']);
    me.zuro = false;
    jest.restoreAllMocks();
  });
});

describe('explicit posts', () => {
  const reveal = () => fireEvent.press(screen.getByText("I'm over 18 years of age"));
  const quoted = { guid: '2', message: 'Quoted', nsfw: [1, 4], ownerObj: ines };

  test('a quoted one has a cover of its own in a safe post', () => {
    // The outer post carries no `nsfw`, so the cover lies on the quote alone.
    show(createPost({ guid: '1', message: 'Mine', revelm_object: quoted }));
    expect(screen.getByText('Mine')).toBeVisible();
    expect(screen.queryByText('Quoted')).toBeNull();
    expect(screen.getByText('Nudity & Violence and Gore')).toBeVisible();
    reveal();
    expect(screen.getByText('Quoted')).toBeVisible();
  });

  test('one cover hides post and quote, and shows both when it is lifted', () => {
    show(createPost({ guid: '1', message: 'Mine', nsfw: [1, 3, 6], revelm_object: quoted }));
    expect(screen.queryByText('Mine')).toBeNull();
    // The reasons are those of the post, 1, 3 and 6; the quote's 4 does not appear. Three are
    // joined by a comma and `&`, two by `&` alone.
    expect(screen.getByText('Nudity, Profanity & Other')).toBeVisible();
    reveal();
    expect(screen.getByText('Mine')).toBeVisible();
    // One press is enough, although the quote is explicit too.
    expect(screen.getByText('Quoted')).toBeVisible();
  });
});

test('a quoted post follows what the viewer does with it elsewhere, and gives way once it is deleted', () => {
  show(createPost({ guid: '1', revelm_object: { guid: '2', message: 'Wrods' } }));
  // Another object with the same guid: the change has to find the quoted post by its guid, as the
  // two share nothing else.
  const elsewhere = createPost({ guid: '2' });
  act(() => updateAll(elsewhere, { message: 'Words' }));
  expect(screen.getByText('Words')).toBeVisible();
  act(() => updateAll(elsewhere, { is_deleted: true }));
  expect(screen.queryByText('Words')).toBeNull();
  expect(screen.getByText(/content is unavailable/)).toBeVisible();
});

test('a post that has left the lists shows where it is to be quoted', () => {
  const post = createPost({ message: 'Reposted no more' });
  // Hides the post in a list, until `isRevelmed` says that it is drawn as a quote.
  post.is_leaving = true;
  show(post);
  expect(screen.queryByText(post.text)).toBeNull();
  screen.rerender(draw({ entity: post, isRevelmed: true }));
  expect(screen.getByText(post.text)).toBeVisible();
});

test('a quote by somebody blocked gives way to a notice that leads to their channel', () => {
  const blockList = serviceLocator.resolve('blockList');
  const quoted = { guid: '2', message: 'Quoted', owner_guid: ada.guid, ownerObj: ada };
  show(createPost({ guid: '1', revelm_object: quoted }));
  expect(screen.getByText('Quoted')).toBeVisible();
  // Nothing is rendered anew by hand: the post on the screen has to notice the block by itself,
  // matching guid 8 with the owner of the quote.
  act(() => blockList.add(ada.guid));
  expect(screen.queryByText('Quoted')).toBeNull();
  fireEvent.press(screen.getByText(' @ada'));
  expect(push).toHaveBeenCalledWith('Channel', { guid: ada.guid });
  // Shows that the quote comes back, and leaves the shared list as it was.
  act(() => blockList.remove(ada.guid));
  expect(screen.getByText('Quoted')).toBeVisible();
});

describe('a tap', () => {
  test('opens the post, or the quoted one that was meant', () => {
    const post = createPost({
      guid: '1',
      message: 'Mine',
      revelm_object: { guid: '2', message: 'Quoted', ownerObj: ines },
    });
    show(post);
    fireEvent.press(screen.getByText('Quoted'));
    expect(push).toHaveBeenLastCalledWith('Activity', {
      entity: post.revelm_object,
      hydrate: true,
    });
    fireEvent.press(screen.getByText('Mine'));
    expect(push).toHaveBeenLastCalledWith('Activity', { entity: post, hydrate: true });
    // Two presses, two pushes: a tap on the quote does not open the post around it as well.
    expect(push).toHaveBeenCalledTimes(2);
  });

  test('that lasts copies the words as they are read', () => {
    show(createPost({ guid: '1', title: 'Soup &amp; bread', message: 'Tonight' }));
    fireEvent(screen.getByText('Tonight'), 'longPress');
    // Title first, then the message on a line of its own, with `&amp;` turned into the character
    // it stands for.
    expect(setClipboard).toHaveBeenCalledWith('Soup & bread\nTonight');
    // With neither title nor message there is nothing to copy, so the count of calls stays at 1.
    show(createPost({ guid: '2', custom_type: 'image', impressions: 12 }));
    fireEvent(screen.getByText(/^12 views/), 'longPress');
    expect(setClipboard).toHaveBeenCalledTimes(1);
  });

  test('does nothing on a quote of what is gone', () => {
    show(createPost({ guid: '1', message: 'Mine', revelm_deleted: true }));
    // The notice takes the place of the post's own words too, and a press on it leads nowhere.
    expect(screen.queryByText('Mine')).toBeNull();
    fireEvent.press(screen.getByText(/This revelmed content is unavailable/));
    expect(push).not.toHaveBeenCalled();
  });
});

test.each([
  ['locked', { paywall: '1', wire_threshold: { type: 'money', min: 3 } }, 'Pay to see this post'],
  ['boosted', { goal_button_text: 1 }, 'Soup'],
])('a %s post without its owner still shows', (_kind, record, text) => {
  // Made without `createPost`, which would add the owner that has to be missing here.
  show(ActivityModel.create({ guid: '1', message: 'Soup', ...record }));
  expect(screen.getByText(text)).toBeVisible();
});

// The last column holds the guids in the order in which they are sent: the post's own text, 1,
// goes before the quoted one, 2.
test.each([
  ['both texts', 'Mine', 'de', ['1', '2']],
  ['the quoted text where there is no other', '', 'de', ['2']],
  ['nothing before a language was chosen', 'Mine', '', []],
])('translates %s', async (_what, message, language, translated) => {
  const service = serviceLocator.resolve('translation');
  jest.spyOn(service, 'getUserDefaultLanguage').mockResolvedValue(language);
  jest.spyOn(service, 'getLanguages').mockResolvedValue([]);
  // A promise that stays pending: the requests are counted, and no translation comes back to
  // change the screen.
  const translate = jest.spyOn(service, 'translate').mockReturnValue(new Promise(() => undefined));
  const revelm_object = { guid: '2', message: 'Quoted', ownerObj: ines };
  const ref = createRef<ActivityHandle>();
  show(createPost({ guid: '1', message, revelm_object }), { ref });

  // The language arrives through a promise and decides whether anything is sent, so the async
  // `act` has to wait for it before the calls are read.
  await act(async () => ref.current!.showTranslate());
  expect(translate.mock.calls.map(([guid]) => guid)).toEqual(translated);
  jest.restoreAllMocks();
});
