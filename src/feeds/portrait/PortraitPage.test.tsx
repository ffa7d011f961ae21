/*
 * Plays a page of three moments on fake timers and checks which views it reports and when it hands
 * over to another channel. `show` builds the posts and renders the page with its stores and
 * carousel focus on a navigation stack; `wait` then moves the clock, and presses go to the
 * labelled controls. `ViewStore.view` is replaced by a spy, so `getViews` gives the showings in
 * order as pairs of guid and position.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RefObject } from 'react';
import { AccessibilityInfo, AppState, type AppStateStatus } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { UserModel } from '@/models/entities/UserModel';
import { ViewStore } from '@/models/feeds/ViewStore';
import { StoresProvider } from '@/models/stores/StoresProvider';

import { renderOnStack } from '../../../testing/renderOnStack';
import '../../../testing/signIn';
import { CarouselFocusContext } from './CarouselFocusContext';
import { PortraitBarItem } from './PortraitBarItem';
import { PortraitPage } from './PortraitPage';

jest.mock('@/kit/icons/VectorIcon', () => ({ VectorIcon: () => null }));
/**
 * The `mock` prefix lets the hoisted `jest.mock` factory below refer to this. It is read when
 * `MediaView` renders, by which time it has been set.
 */
const mockPlayer = { playVideo: jest.fn(), pauseVideo: jest.fn() };
jest.mock('@/media/MediaView', () => ({
  MediaView({ ref }: { ref: RefObject<typeof mockPlayer> }) {
    ref.current = mockPlayer;
    return null;
  },
}));

const view = jest.spyOn(ViewStore.prototype, 'view').mockResolvedValue();
/**
 * The fourth argument is 1 plus the distance from the post where the member came in, so 1 means
 * that post itself.
 */
const getViews = () => view.mock.calls.map(([post, , , position]) => [post.guid, position]);

const nextUser = jest.fn();
const prevUser = jest.fn();
const ownerObj = { guid: '9', username: 'ines', name: 'Inês' };

/** Three moments of a channel whose first one is the fifth in the bar. */
function show(record: object = {}, { isFocused = true, gone = '' } = {}) {
  const posts = ['a', 'b', 'c'].map((guid, index) => {
    const post = ActivityModel.create({ guid, urn: guid, owner_guid: '9', ownerObj, ...record });
    // Positions 5, 6 and 7 prove that views count from the entry point and not from the start of
    // the bar: b gives 1 + |5 - 6| = 2.
    post.position = 5 + index;
    post.is_leaving = gone.includes(guid);
    return post;
  });
  const item = new PortraitBarItem(UserModel.create(ownerObj), posts);
  const Page = () => (
    <StoresProvider>
      <CarouselFocusContext value={isFocused}>
        <PortraitPage item={item} nextUser={nextUser} prevUser={prevUser} />
      </CarouselFocusContext>
    </StoresProvider>
  );
  return { posts, ...renderOnStack(Page) };
}

/**
 * The async variant also lets promises settle between timers, so `wait(0)` is of use too.
 */
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const next = () => screen.getByLabelText('Next moment');

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the calls but keeps the implementations. `view` must go on returning a promise,
  // because the page store calls `catch` on it.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('a picture stays for five seconds, and as much longer as a finger rests on it', async () => {
  const { posts } = show({ custom_type: 'image' });
  await wait(2);
  fireEvent(next(), 'longPress');
  await wait(4);
  expect(getViews()).toEqual([['a', 1]]);
  fireEvent(next(), 'pressOut');
  // The 4 seconds under the finger do not count: 2 + 2.8 = 4.8 is still short of five, and 0.4
  // more passes it.
  await wait(2.8);
  expect(getViews()).toHaveLength(1);
  await wait(0.4);
  expect(getViews()).toEqual([
    ['a', 1],
    ['b', 2],
  ]);
  await wait(5.1);
  expect(getViews().at(-1)).toEqual(['c', 3]);
  expect(posts.map(({ seen }) => seen)).toEqual([true, true, true]);
  expect(nextUser).not.toHaveBeenCalled();
  await wait(5.1);
  expect(nextUser).toHaveBeenCalledTimes(1);
});

test('a picture that is described aloud stays until the listener goes on', async () => {
  const isEnabled = jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValue(true);
  show({ custom_type: 'image' });
  await wait(0);
  await wait(20);
  // Set back before the expectation, so that a failure does not carry it into later tests;
  // `clearAllMocks` would leave it.
  isEnabled.mockResolvedValue(false);
  expect(getViews()).toEqual([['a', 1]]);
});

test('the time stands still under another screen, and goes on from there', async () => {
  const { navigation } = show({ custom_type: 'image' });
  fireEvent.press(next());
  await wait(3);
  fireEvent(next(), 'longPress');
  // Being covered and being held are separate flags. Lifting the finger clears the second alone,
  // so the picture must still stand for the next 10 seconds.
  act(() => navigation.navigate('First'));
  // A finger may be lifted only then.
  fireEvent(screen.getByLabelText('Next moment', { includeHiddenElements: true }), 'pressOut');
  await wait(10);
  expect(getViews()).toHaveLength(2);
  act(() => navigation.goBack());
  // 3 seconds ran before the hold, which makes 4.8 now and 5.2 after the next wait. Coming back
  // made b's position 6 the new base, so c at 7 counts as 1 + 1 = 2 and not 3.
  await wait(1.8);
  expect(getViews()).toHaveLength(2);
  await wait(0.4);
  // Where the member came back counts as the start.
  expect(getViews().at(-1)).toEqual(['c', 2]);
});

test('a video stays until the member goes on, or back', async () => {
  show({ custom_type: 'video' });
  await wait(20);
  expect(getViews()).toEqual([['a', 1]]);
  fireEvent.press(next());
  fireEvent.press(screen.getByLabelText('Previous moment'));
  expect(getViews()).toEqual([
    ['a', 1],
    ['b', 2],
    ['a', 1],
  ]);
  fireEvent.press(screen.getByLabelText('Previous moment'));
  expect(prevUser).toHaveBeenCalledTimes(1);
});

test('a video goes on when the member comes back from another app, where the phone has paused it', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  show({ custom_type: 'video' });
  expect(mockPlayer.playVideo).toHaveBeenCalledTimes(1);
  for (const state of ['background', 'active'] satisfies AppStateStatus[]) {
    // Set before the listeners are told, so that code which reads the state directly agrees with
    // the event.
    AppState.currentState = state;
    act(() => listen.mock.calls.forEach(([, tell]) => tell(state)));
  }
  expect(mockPlayer.playVideo).toHaveBeenCalledTimes(2);
  // Whoever wants to hears it meanwhile.
  expect(mockPlayer.pauseVideo).not.toHaveBeenCalled();
});

test('a moment that its owner deletes gives way to the next', () => {
  const { posts } = show({ custom_type: 'video' });
  act(() => {
    posts[0]!.is_leaving = true;
  });
  expect(getViews()).toEqual([
    ['a', 1],
    ['b', 2],
  ]);
});

test('who has seen all moments sees them from the first that is left', () => {
  // With nothing unseen, the store falls back to the first post that is left. That is b, which is
  // then also the entry point, hence position 1.
  show({ custom_type: 'video', seen: true }, { gone: 'a' });
  expect(getViews()).toEqual([['b', 1]]);
});

test('the moments of somebody whom the member blocks give way to those of the next', () => {
  show({ custom_type: 'video' });
  act(() => serviceLocator.resolve('blockList').add('9'));
  expect(nextUser).toHaveBeenCalledTimes(1);
  // The block list is shared with the other tests, whose posts have the same owner.
  act(() => serviceLocator.resolve('blockList').remove('9'));
});

test('a page whose moments are gone turns the carousel, but not from beside the one in view', () => {
  show({ custom_type: 'video' }, { isFocused: false, gone: 'abc' });
  expect(nextUser).not.toHaveBeenCalled();
  // With no post left, `onPageFocus` gets index -1, which `setIndex` ignores, so no view is
  // reported. The page's effect then calls `next`, which finds nothing and asks for the next
  // channel.
  show({ custom_type: 'video' }, { gone: 'abc' });
  expect(nextUser).toHaveBeenCalledTimes(1);
  expect(getViews()).toEqual([]);
});
