/*
 * Renders the media preview over a real compose store and checks two things: when the delete
 * button is there, and which source the video player gets. The player is replaced by a mock that
 * draws nothing, so its props can be read from its last call.
 */
import { render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';

import { VideoPlayer, type VideoPlayerProps } from '@/media/video/VideoPlayer';
import { ActivityModel } from '@/models/entities/ActivityModel';
import '@/registerServices';

import { createComposeStore } from '../store/createComposeStore';
import { ComposerMediaPreview } from './ComposerMediaPreview';

jest.mock('@/media/video/VideoPlayer', () => ({ VideoPlayer: jest.fn(() => null) }));
const player = jest.mocked(VideoPlayer as unknown as (props: VideoPlayerProps) => null);

// The mock is shared by the whole file, so calls are cleared lest lastCall come from an earlier
// test.
beforeEach(() => player.mockClear());

const VIDEO_POST = {
  guid: '1',
  urn: 'urn:activity:1',
  custom_type: 'video',
  custom_data: { guid: '2', width: 640, height: 360 },
};

interface Shown {
  isEdit?: boolean;
  portraitMode?: boolean;
  ephemeral?: boolean;
}

/**
 * Puts one attachment and a video post into a new store. ephemeral belongs to the attachment and
 * the other flags to the store, hence the split. The post is returned so that a test can compare
 * it with what the player got.
 */
function show(type: string, uri: string, { ephemeral = false, ...state }: Shown) {
  const store = createComposeStore();
  const entity = ActivityModel.create(VIDEO_POST);
  const attachment = store.attachments.addAttachment();
  attachment.setMedia(type, '2', uri);
  runInAction(() => {
    Object.assign(store, { entity, ...state });
    attachment.ephemeral = ephemeral;
  });
  render(<ComposerMediaPreview store={store} />);
  return entity;
}

// The last column is the number of delete buttons: 1 if the media can be removed, 0 if not.
test.each([
  ['a picture can be taken away', 'image/png', {}, 1],
  ['the picture of a moment cannot', 'image/png', { portraitMode: true }, 0],
  ['the video of a moment can', 'video/mp4', { portraitMode: true }, 1],
  ['what an edited post has stays', 'image/png', { isEdit: true }, 0],
  ['what is pasted into it can', 'image/png', { isEdit: true, ephemeral: true }, 1],
])('%s', (_, type, state, buttons) => {
  show(type, 'file://picked', state);
  expect(screen.queryAllByLabelText('Delete')).toHaveLength(buttons);
});

test('a chosen video is shown, not the one of the post that is quoted', () => {
  show('video/mp4', 'file://picked', {});
  const { entity, video } = player.mock.lastCall![0];
  expect([entity, video]).toEqual([undefined, { uri: 'file://picked' }]);
});

test('an edited post shows its video, which only the server has', () => {
  const post = show('video', '', { isEdit: true });
  const { entity, video } = player.mock.lastCall![0];
  expect([entity, video]).toEqual([post, undefined]);
});
