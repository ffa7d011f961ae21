import '@/registerServices';
import type * as audio from '@/platform/__mocks__/audioPlayer';

import { type Track, TrackPlayer } from './TrackPlayer';

const { speaker } = jest.requireMock<typeof audio>('@/platform/audioPlayer');

const [a, b, c] = ['a', 'b', 'c'].map((id): Track => ({
  id,
  title: id,
  url: id,
  duration: 60,
})) as [Track, Track, Track];

const keepPosition = jest.fn();
beforeEach(() => keepPosition.mockClear());

/** Lets the source be found. */
const settle = () => new Promise(setImmediate);

async function start(...tracks: Track[]) {
  const player = new TrackPlayer({ findSource: async ({ url }) => ({ uri: url }), keepPosition });
  tracks.forEach(player.add);
  await settle();
  return player;
}

const heard = async () => {
  await settle();
  return [speaker.source?.uri, speaker.isPlaying];
};

test('the queue plays to its end, and then its last track once more', async () => {
  const player = await start(a, b);
  expect(await heard()).toEqual(['a', false]);
  player.play();
  speaker.events!.onEnd();
  expect(await heard()).toEqual(['b', true]);
  speaker.events!.onProgress(60, 60);
  speaker.events!.onEnd();
  expect(player.state).toBe('ended');
  player.toggle();
  expect([...(await heard()), speaker.position]).toEqual(['b', true, 0]);
});

test('the buttons of the lock screen reach the queue, and stop at its ends', async () => {
  const player = await start(a, b);
  const { onRemote } = speaker.events!;
  const results = [];
  for (const control of ['play', 'next', 'next', 'pause', 'previous', 'previous'] as const) {
    onRemote(control);
    results.push(await heard());
  }
  expect(results).toEqual([
    ['a', true],
    ['b', true],
    ['b', true],
    ['b', false],
    ['a', false],
    ['a', false],
  ]);
  expect(player.queue).toEqual([a, b]);
});

test.each([
  [0, 1, ['b', 'c'], 0, 'b'],
  [1, 1, ['a', 'c'], 1, 'c'],
  [2, 1, ['a', 'b'], 1, 'b'],
  [2, 2, ['a', 'b'], 1, 'b'],
])('without track %d, while %d plays', async (removed, active, left, index, playing) => {
  const player = await start(a, b, c);
  player.skip(active);
  player.play();
  player.remove(removed);
  expect(await heard()).toEqual([playing, true]);
  expect([player.queue.map(({ id }) => id), player.activeIndex]).toEqual([left, index]);
});

test('after a failure the play button loads the track again, where it broke off', async () => {
  const player = await start(a);
  player.play();
  speaker.events!.onProgress(20, 60);
  speaker.events!.onError('');
  expect(player.isPlaying).toBe(false);
  speaker.source = undefined;
  player.toggle();
  expect([...(await heard()), speaker.position]).toEqual(['a', true, 20]);
});

test('a jump back from the end goes on from there', async () => {
  const player = await start(a);
  player.play();
  speaker.events!.onProgress(60, 60);
  speaker.events!.onEnd();
  player.seekBy(-10);
  player.play();
  expect([speaker.position, speaker.isPlaying]).toEqual([50, true]);
});

test('a track that was paused before its source was found stays silent', async () => {
  const player = await start(a);
  player.load(b);
  player.play();
  player.pause();
  expect(await heard()).toEqual(['b', false]);
  player.load(c);
  player.play();
  player.reset();
  expect(await heard()).toEqual([undefined, false]);
});

test('the position is kept every five seconds', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const player = await start(a);
  player.play();
  for (let second = 1; second <= 12; second++) {
    jest.advanceTimersByTime(1000);
    speaker.events!.onProgress(second, 60);
  }
  jest.useRealTimers();
  expect(keepPosition.mock.calls).toEqual([
    [a, 5],
    [a, 10],
  ]);
});
