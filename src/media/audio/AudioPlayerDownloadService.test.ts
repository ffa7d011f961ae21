/*
 * Runs the registered audio player service against the sandbox server, with a mocked speaker and
 * document folder, and checks playback, downloads, stored positions and analytics together. Two
 * real audio posts are fetched once and turned into tracks. Each test then starts signed in as ada
 * with an empty player, but downloads and positions are kept per account, so tests that download
 * also delete. What the speaker is given as its source shows whether a track comes from the
 * network or from a file.
 */
import { waitFor } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ActivityModel } from '@/models/entities/ActivityModel';
import type { EntityRecord } from '@/models/entities/records';
import type * as audio from '@/platform/__mocks__/audioPlayer';
import type * as files from '@/platform/__mocks__/documentFolder';
import type { FaultRule } from '../../../sandbox/faults';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { AudioPlayerDownloadService } from './AudioPlayerDownloadService';
import type { Track } from './TrackPlayer';

/**
 * requireMock hands out the same mocked modules that the service uses, so the tests can read what
 * was opened or stored, and fire the speaker's events themselves.
 */
const { speaker } = jest.requireMock<typeof audio>('@/platform/audioPlayer');
const { documents } = jest.requireMock<typeof files>('@/platform/documentFolder');

const toasts = collectToasts();
const service = serviceLocator.resolve('audioPlayer');
const { player } = service;

const sandbox = sandboxFor('ada');
let song: Track;
let other: Track;

beforeAll(async () => {
  const { entities } = await serviceLocator.api.get<{ entities: EntityRecord[] }>(
    'api/v2/feeds/global/top/all',
    { limit: 500 },
  );
  [song, other] = ActivityModel.createMany(entities)
    .filter(({ custom_type }) => custom_type === 'audio')
    .map((post) => service.buildRemoteTrack(post))
    .filter(({ url }) => url) as [Track, Track];
});

beforeEach(async () => {
  await signIn('ada');
  player.reset();
});

/**
 * The rule wants the path without its leading slash. The result ends the fault, and has to be
 * called before the same track can be downloaded normally.
 */
const failDownload = ({ url }: Track, fault: Partial<FaultRule>) =>
  sandbox.faults.add({ path: new URL(url).pathname.slice(1), ...fault });

/** Once the speaker has what is wanted. */
const hear = (source: object) => waitFor(() => expect(speaker).toMatchObject({ source }));

test('a song has the title that its post shows', () => {
  const post = ActivityModel.create({ guid: '1', title: 'Salt &amp; sea' });
  expect(service.buildRemoteTrack(post).title).toBe('Salt & sea');
});

test('a download is heard without the network, survives a restart, and can be given back', async () => {
  service.toggleTrack(song);
  await hear({ uri: song.url, headers: expect.anything() });
  // Seven seconds in, the source changes under the playing track: first to the file, later back to
  // the network. Both times position 7 has to be carried over.
  speaker.events!.onProgress(7, 36);

  await service.downloadTrack(song);
  expect(toasts).toEqual([`Downloading ${song.title}`, `Downloaded ${song.title}`]);
  await hear({ uri: expect.stringMatching(/^file:/), position: 7 });
  expect(speaker.isPlaying).toBe(true);

  const { api, session, log } = serviceLocator;
  const videoPlayer = serviceLocator.resolve('videoPlayer');
  const analytics = serviceLocator.resolve('analytics');
  // A second instance stands for the restarted app. It shares no memory with the first service, so
  // the track must come from what was stored.
  const afterRestart = new AudioPlayerDownloadService(api, session, log, analytics, videoPlayer);
  expect(afterRestart.downloadedTracks).toEqual({ [song.id]: song });

  // The first call drops the entry before it waits for anything, so the second finds no track and
  // returns without deleting the file again.
  await Promise.all([service.deleteTrack(song), service.deleteTrack(song)]);
  await hear({ uri: song.url, position: 7 });
  expect([service.downloadedTracks, documents.size]).toEqual([{}, 0]);
});

test.each<[string, Partial<FaultRule>]>([
  ['refused', { status: 404 }],
  ['broken off', { drop: true }],
])('a download that is %s leaves nothing behind', async (_, fault) => {
  const endFault = failDownload(song, fault);
  await service.downloadTrack(song);
  endFault();
  expect(toasts.at(-1)).toBe(`Failed to download ${song.title}`);
  expect([service.downloadedTracks, documents.size]).toEqual([{}, 0]);
});

test('accounts have neither queue nor downloads nor positions in common', async () => {
  await service.downloadTrack(song);
  service.setTrackProgress(song.id, 12);
  service.toggleTrack(other);
  // The delay keeps this download on its way while ruth signs in. It began under ada's guid, so on
  // arrival its file is deleted and neither account gets an entry.
  const endFault = failDownload(other, { delay: 1000 });
  const late = service.downloadTrack(other);

  await signIn('ruth');
  await late;
  endFault();
  expect(player.activeTrack).toBeUndefined();
  expect([service.downloadedTracks, service.getTrackProgress(song)]).toEqual([{}, 0]);
  // File paths contain the account's guid. Ruth's copy of the same song is another file, and
  // deleting it must leave ada's in place, which is the one document counted below.
  await service.downloadTrack(song);
  await service.deleteTrack(song);

  await signIn('ada');
  expect([Object.keys(service.downloadedTracks), documents.size]).toEqual([[song.id], 1]);
  expect(service.getTrackProgress(song)).toBe(12);
  await service.deleteTrack(song);
});

test('a track goes on where it was left, unless that was its end', () => {
  const track = { ...song, duration: 36 };
  const resume = (position: number) => {
    service.setTrackProgress(track.id, position);
    return service.getTrackProgress(track);
  };
  // A position counts only while it is below the duration of 36: 33 is kept, whereas 36 and 36.4
  // start again at 0.
  expect([33, 36, 36.4].map(resume)).toEqual([33, 0, 0]);
  expect(service.getTrackProgress({ ...track, id: 'never heard' })).toBe(0);
});

test('a track that was heard to its end begins anew', async () => {
  // This has to lie below the song's duration, or getTrackProgress would answer 0 and the speaker
  // would not start at 33.
  service.setTrackProgress(song.id, 33);
  service.toggleTrack(song);
  await hear({ uri: song.url, position: 33 });
  speaker.events!.onEnd();
  expect(service.getTrackProgress(song)).toBe(0);
});

test('a queued track waits where it was left', async () => {
  service.setTrackProgress(song.id, 12);
  // The position is handed over on queueing, because toggleTrack does not look it up for a track
  // that is already active.
  player.add(song, service.getTrackProgress(song));
  service.toggleTrack(song);
  await hear({ uri: song.url, position: 12 });
});

test('what is played and paused is counted for its post', async () => {
  const capture = jest.spyOn(serviceLocator.resolve('analytics'), 'capture');
  service.toggleTrack(song);
  player.seekBy(5);
  service.toggleTrack(song);
  service.toggleTrack(other);
  await hear({ uri: other.url });
  speaker.events!.onEnd();
  player.seekBy(-10);
  player.play();
  // Seeking adds no event, and neither does reaching the end, which is not a pause. Playing the
  // ended track again counts as a new play, hence the second entry for the other track.
  expect(capture.mock.calls).toEqual([
    ['audio_play', { entity_guid: song.id }],
    ['audio_pause', { entity_guid: song.id }],
    ['audio_play', { entity_guid: other.id }],
    ['audio_play', { entity_guid: other.id }],
  ]);
});

test('a post without a time becomes a track too', () => {
  // Number of a missing time is not a valid number, and toISOString throws on an invalid date. The
  // track must be built without a date instead.
  const post = ActivityModel.create({ guid: '1', custom_data: { src: 'https://a.example/1.mp3' } });
  expect(service.buildRemoteTrack(post)).toMatchObject({ url: 'https://a.example/1.mp3' });
  // The server's time is in whole seconds, so the milliseconds are zero.
  expect(song.date).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.000Z$/);
});

test('a song silences the video that is heard, and no muted one', () => {
  const videoPlayer = serviceLocator.resolve('videoPlayer');
  // Toggling twice per round plays and then pauses, so that the next round starts playback afresh;
  // the video is paused only when isPlaying turns true. Volume 0 gives no pause, volume 1 gives
  // one.
  const pauses = ([0, 1] as const).map((volume) => {
    const video = { paused: false, volume, pause: jest.fn(), setVolume: jest.fn() };
    videoPlayer.setCurrent(video);
    service.toggleTrack(song);
    service.toggleTrack(song);
    return video.pause.mock.calls.length;
  });
  // The service is shared, so the fake video must not remain its current one.
  videoPlayer.clear();
  expect(pauses).toEqual([0, 1]);
});
