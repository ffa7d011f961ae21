/*
 * Runs player stores, and the app-wide service that they share, against a sandboxed server, with a
 * plain object in place of the screen. A test usually asks a store to play, lets `load` hand over
 * the player and report the video as loaded, and then reads what reached `screen`, what the store
 * says of itself or which requests were made. Stores in one test affect each other through the
 * service, which holds the current player, the volume and the position by post. That state
 * outlasts a test, so the current player and the volume are put back after each one.
 */
import { omitBy } from 'es-toolkit/object/omitBy';
import { isUndefined } from 'es-toolkit/predicate/isUndefined';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import { getSingle } from '@/models/services/postsApi';
import type { VideoHandle, VideoStatus } from '@/platform/VideoView';
import { sandboxFor } from '../../../testing/sandboxFor';
import { screens } from '../../../testing/signIn';

import { createVelmsVideoStore, type VideoStoreOptions } from './createVelmsVideoStore';

const { setKeepAwake } = jest.requireMock<{ setKeepAwake: jest.Mock }>('@/platform/keepAwake');

const sandbox = sandboxFor('ada');
let clip: string;
let waves: ActivityModel;
let flight: ActivityModel;

beforeAll(async () => {
  clip = sandbox.state.media.all().find(({ kind }) => kind === 'video')!.guid;
  const linus = sandbox.state.members.lookUp('linus')!.guid;
  // Both posts carry the same clip but have their own guids. Positions are kept by post, so
  // playing one does not move the other.
  const share = async (message: string) => {
    const { guid } = sandbox.state.posts.create(linus, { message, attachment_guids: [clip] });
    return ActivityModel.create((await getSingle(guid)).activity);
  };
  waves = await share('Waves');
  flight = await share('Flight');
});
// `setCurrent` without a player pauses the one that is left and calls `setKeepAwake(false)`. The
// mocks are cleared last, or the next test would count that call as its own. The volume goes back
// to 0 because new stores begin with that of the service. Kept positions stay.
afterEach(() => {
  serviceLocator.resolve('videoPlayer').setCurrent();
  serviceLocator.resolve('videoPlayer').setVolume(0);
  jest.clearAllMocks();
});

/**
 * With a duration of 10,000, a position of 5000 is half of the video.
 */
const at = (position: number, isPlaying = true): VideoStatus => ({
  isPlaying,
  position,
  duration: 10_000,
});
const countVideoRequests = () =>
  sandbox.requests.filter(({ path }) => path.startsWith('api/v2/media/video/')).length;

/** A player with its post, and with what the system would play on the screen. */
function showPlayer(entity?: ActivityModel, options?: VideoStoreOptions) {
  const store = createVelmsVideoStore(options);
  if (entity) store.setEntity(entity);
  const screen = { isPlaying: false, isMuted: false, position: 0 };
  const player: VideoHandle = {
    // Changes are partial: a seek sends a position and says nothing of the sound. `start` passes
    // `isLooping` as undefined where no `repeat` was given, and such values must not overwrite
    // what is there.
    change: (changes) => void Object.assign(screen, omitBy(changes, isUndefined)),
    enterFullscreen: jest.fn(),
  };
  // Call it once the store has its video, since `onVideoLoad` ignores a report without one.
  // `setPlayer` comes first, so that a store that is already meant to play starts the player as
  // soon as it gets it.
  const load = () => {
    store.setPlayer(player);
    store.onVideoLoad(at(0, false));
  };
  return { store, screen, load };
}

test('one video plays at a time, and the screen stays on as long', async () => {
  const first = showPlayer(waves);
  const second = showPlayer(flight);
  await first.store.play();
  first.load();
  await second.store.play();
  second.load();
  expect([first.screen.isPlaying, second.screen.isPlaying]).toEqual([false, true]);
  // `clear` stops the video but leaves the store as the current player. Only `unregister` lets the
  // screen go dark. The change from first to second made no call, as there was a current player
  // before and after it.
  second.store.clear();
  second.store.unregister();
  expect(second.screen.isPlaying).toBe(false);
  expect(setKeepAwake.mock.calls).toEqual([[true], [false]]);
});

test('of many videos that were scrolled past few stay open, and the others open again', async () => {
  const watched = showPlayer(waves).store;
  await watched.play();
  const passed = Array.from({ length: 20 }, () => showPlayer(flight).store);
  for (const store of passed) await store.preload();
  const isOpen = ({ video }: typeof watched) => video !== undefined;
  expect([isOpen(watched), isOpen(passed[0]!), isOpen(passed.at(-1)!)]).toEqual([
    true,
    false,
    true,
  ]);
  // The limit of 6 leaves the watched video, which is spared as the current one, and the last 5 of
  // the 20. The bound would still hold with a limit of 8.
  expect(passed.filter(isOpen).length).toBeLessThan(8);
  await passed[0]!.play();
  expect([isOpen(passed[0]!), passed[0]!.paused]).toEqual([true, false]);
});

test('a call ends what the screen stays on for, until the system goes on with the video', async () => {
  const { store, load } = showPlayer(waves);
  await store.play();
  load();
  // This repeats what the store already knows, as `paused` is false, so it must not cause a second
  // call of `setKeepAwake`.
  store.onPlayingChange(true);
  expect(setKeepAwake.mock.calls).toEqual([[true]]);
  store.onPlayingChange(false);
  expect(store.paused).toBe(true);
  store.onPlayingChange(true);
  expect(store.paused).toBe(false);
  expect(setKeepAwake.mock.calls).toEqual([[true], [false], [true]]);
});

test('who pauses, leaves or shows another post while a video is looked for does not hear it later', async () => {
  const watched = showPlayer(waves);
  await watched.store.play();
  watched.load();
  for (const stop of ['pause', 'clear'] as const) {
    const { store } = showPlayer(flight);
    // `play` has run as far as its wait for the video when it is stopped. It finds its intent
    // cancelled afterwards and returns before `setCurrent`, which would have paused the watched
    // video.
    const start = store.play();
    store[stop]();
    await start;
    expect([store.paused, watched.screen.isPlaying]).toEqual([true, true]);
  }
});

test('a comment plays its own video, not that of the post', async () => {
  // `entity_guid` names the post here. It would be asked for if the comment's own
  // `attachment_guid` did not come first.
  const comment = { type: 'comment', entity_guid: waves.guid, attachment_guid: clip };
  const { store } = showPlayer(ActivityModel.create(comment));
  await store.play();
  expect(sandbox.requests.at(-1)?.path).toBe(`api/v2/media/video/${clip}`);
});

test('a source that starts by itself does not after a pause', () => {
  const preview = { uri: 'file:///clip.mp4' };
  const playing = [false, true].map((isPaused) => {
    const { store, load } = showPlayer(undefined, { autoplay: true });
    store.setVideo(preview);
    if (isPaused) store.pause();
    // Nothing is awaited: with a video at hand and no post, `play` runs to its end within
    // `onVideoLoad`. A pause before that has switched the automatic start off.
    load();
    return !store.paused;
  });
  expect(playing).toEqual([true, false]);
});

test('the sound that was asked for comes, and only the member changes that of the app', async () => {
  const service = serviceLocator.resolve('videoPlayer');
  const { store, screen, load } = showPlayer(waves);
  await store.play(true);
  load();
  expect([screen.isMuted, service.currentVolume]).toEqual([false, 0]);
  await store.play();
  expect(screen.isMuted).toBe(true);
  store.toggleVolume();
  await store.play();
  expect([screen.isMuted, service.currentVolume]).toEqual([false, 1]);
});

test('sound that is turned on or off in one player counts for those that are played later', async () => {
  const first = showPlayer(waves);
  const second = showPlayer(flight);
  second.store.setVolume(1);
  await first.store.resume();
  first.load();
  expect(first.screen.isMuted).toBe(false);

  // The service is back at 0 when `play(true)` takes note of it. `resume` finds the same 0, sees
  // that nobody has changed the sound since, and keeps the player's own 1.
  second.store.setVolume(0);
  await first.store.play(true);
  first.store.pause();
  await first.store.resume();
  expect(first.screen.isMuted).toBe(false);
});

test('another player of the post goes on where the first has stopped', async () => {
  const inFeed = showPlayer(waves);
  await inFeed.store.play();
  inFeed.load();
  inFeed.store.updatePlaybackCallback(at(4000));
  const onItsOwn = showPlayer(waves);
  await onItsOwn.store.play();
  // `play` has already moved the store to 4000, but there was no player to tell. `setPlayer` sets
  // the time back to 0, so that the difference shows again and the position is sent.
  onItsOwn.load();
  expect(onItsOwn.screen.position).toBe(4000);
  onItsOwn.store.updatePlaybackCallback(at(6000));
  onItsOwn.store.pause();
  // 6000 and 4000 are 2000 apart, more than the 500 that are tolerated, so the paused player moves
  // too.
  inFeed.store.catchUp();
  expect([inFeed.screen.position, inFeed.store.shownTime]).toEqual([6000, 6000]);
});

test('a clip that does not loop stops at its end, and begins anew with the next tap', async () => {
  for (const repeat of [false, true]) {
    const { store, screen, load } = showPlayer(undefined, { repeat });
    store.setVideo({ uri: 'file:///clip.mp4' });
    await store.play();
    load();
    store.updatePlaybackCallback(at(9900));
    // Without `repeat` the end pauses the video and seeks to 0. With it `onEnd` does nothing, and
    // the time stays at 9900 until the next report.
    store.onEnd();
    expect([store.paused, screen.isPlaying, store.currentTime]).toEqual(
      repeat ? [false, true, 9900] : [true, false, 0],
    );
  }
});

test('the screen may go dark after a video was paused in full screen', async () => {
  const { store, load } = showPlayer(waves);
  await store.play();
  load();
  store.pause();
  // Full screen makes even a paused store the current player, which keeps the screen on again.
  // Leaving it has to undo that.
  store.toggleFullScreen();
  store.onFullscreenExit();
  expect(setKeepAwake.mock.calls.at(-1)).toEqual([false]);
});

test('a video that the system pauses on the way out of full screen goes on', async () => {
  const { store, screen, load } = showPlayer(waves);
  await store.play();
  load();
  store.toggleFullScreen();
  // The pause may become known only when the system has gone on.
  store.onPlayingChange(false);
  // The store counts as paused here, but has sent no pause to the player. If it had,
  // `screen.isPlaying` would be false at the end, although the system went on.
  store.onFullscreenExit();
  store.onPlayingChange(true);
  expect([screen.isPlaying, store.paused]).toEqual([true, false]);
});

test('what the player still says of the last post changes nothing for the next', async () => {
  const onProgress = jest.fn();
  const { store, load } = showPlayer(waves, { onProgress });
  await store.play();
  // The duration is still 0, and the part is then given as 0 instead of being divided by it.
  store.onProgress(0);
  load();
  store.updatePlaybackCallback(at(5000));
  expect(onProgress.mock.calls).toEqual([[0], [0.5]]);
  store.clear();
  store.setEntity(flight);
  // After `clear` the store is not loaded and has no video, so the late position and the late
  // error are both dropped.
  store.updatePlaybackCallback(at(5100));
  store.onError('Gone');
  expect(store).toMatchObject({ currentTime: 0, duration: 0, error: false, paused: true });
});

test('a paid video asks for money only when it is tapped', async () => {
  const tier = { guid: '1', urn: 'urn:support-tier:1', usd: '5', public: true };
  const locked: object = { attachment_guids: [clip], wire_threshold: { support_tier: tier } };
  // The post belongs to the owner of `waves`, since a paid post of the member's own would not be
  // locked.
  const { guid } = sandbox.state.posts.create(waves.owner_guid, locked);
  const { activity } = await getSingle(guid);
  const { store } = showPlayer(ActivityModel.create(activity));
  await store.play();
  expect(screens.push).not.toHaveBeenCalled();
  await store.play(true, true);
  expect(screens.push.mock.calls[0][0]).toBe('JoinMembershipScreen');
  expect([store.paused, store.error]).toEqual([true, false]);
});

test('owners see the paid videos that they sell', async () => {
  const { store } = showPlayer(
    ActivityModel.create({
      guid: waves.guid,
      owner_guid: serviceLocator.session.guid,
      paywall: '1',
    }),
  );
  await store.play();
  expect(store.paused).toBe(false);
});

test('the controls stay while a finger is on the slider', async () => {
  const { store, screen, load } = showPlayer(waves);
  await store.play();
  load();
  // The clock is replaced before the controls open, so that their timer of 4000 runs on it. After
  // 3000 the slider stops that timer, and at 6000 the controls are still there. Letting go starts
  // a full 4000 anew.
  jest.useFakeTimers();
  store.openControlOverlay();
  jest.advanceTimersByTime(3000);
  store.changeSeek(7000);
  jest.advanceTimersByTime(3000);
  expect(store.showOverlay).toBe(true);
  store.onProgressChanged(7000);
  expect(screen.position).toBe(7000);
  jest.advanceTimersByTime(4000);
  expect(store.showOverlay).toBe(false);
  jest.useRealTimers();
});

test('a song goes on beside a muted video, and stops for one that is heard', async () => {
  const { player } = serviceLocator.resolve('audioPlayer');
  player.add({ id: '2', title: 'Song', url: 'https://example.com/song.mp3' });
  player.play();
  const { store } = showPlayer(waves);
  await store.play(false);
  expect(player.isPlaying).toBe(true);
  store.toggleVolume();
  expect([player.isPlaying, store.paused]).toEqual([false, false]);
  // The audio player is shared by the app, and the song would stay in it for later tests.
  player.reset();
});

test('behind another app goes on what is heard, if the member wants that', async () => {
  const service = serviceLocator.resolve('videoPlayer');
  // Background sound counts as on where nothing has been stored.
  service.init();
  const { store } = showPlayer(waves);
  await store.play(false);
  expect(store.staysActiveInBackground).toBe(false);
  store.toggleVolume();
  expect(store.staysActiveInBackground).toBe(true);
  service.toggleBackgroundSound();
  expect(store.staysActiveInBackground).toBe(false);
});

test('a video that is not ready is asked for once, one that fails again with each try', async () => {
  const { store } = showPlayer(waves);
  const path = 'api/v2/media/video/*';
  sandbox.faults.add({
    path,
    status: 200,
    body: { entity: { transcoding_status: 'transcoding' } },
    times: 1,
  });
  const before = countVideoRequests();
  // Both calls wait for one attempt. It is kept while the video is being made ready, so the third
  // call sends nothing either. As the fault answers once, another request would get the real
  // reply.
  await Promise.all([store.preload(), store.play()]);
  await store.play();
  expect([store.transcoding, store.error, countVideoRequests() - before]).toEqual([true, false, 1]);

  // Drops the kept attempt, without which `play` would not ask again.
  store.clear();
  sandbox.faults.add({ path, status: 200, body: { sources: [{ type: 'video/ogg', src: 'a' }] } });
  await store.play();
  expect([store.transcoding, store.error]).toEqual([false, true]);
  sandbox.faults.clear();
  await store.play();
  expect([store.error, store.paused]).toEqual([false, false]);
});

test('only the first unmute of a player that began without sound is counted', () => {
  const trackClick = jest.spyOn(serviceLocator.resolve('analytics'), 'trackClick');
  const { store } = showPlayer(waves);
  // The taps go from 0 to 1, 0 and 1, and the second unmute is no longer counted. The service is
  // left at 1, so the next store begins with sound and its tap mutes it.
  for (let tap = 0; tap < 3; tap++) store.toggleVolume();
  showPlayer(flight).store.toggleVolume();
  expect(trackClick).toHaveBeenCalledTimes(1);
});
