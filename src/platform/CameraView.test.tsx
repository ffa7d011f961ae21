/*
 * Tests the camera view against a fake of the camera library, whose outputs and recorder are
 * single objects shared by all tests. The fake camera hands out a way to turn the phone, and the
 * fake recorder keeps the callbacks it is given, so a test decides when a clip ends or breaks off.
 * What counts is what reaches the caller: the file, its size, and which callback runs.
 */
import { act, render } from '@testing-library/react-native';
import { createRef, useEffect as mockUseEffect, useState as mockUseState } from 'react';
import { makeMutable } from 'react-native-reanimated';
import type { CameraProps } from 'react-native-vision-camera';

import { type CameraControls, CameraView } from './CameraView';

const mockDevice = {};
const mockPhotos = {
  currentResolution: { width: 4000, height: 3000 },
  capturePhotoToFile: async () => ({ filePath: '/photo.jpg' }),
  // This way of taking a photo gives one that cannot be saved, so a result with a file must come
  // from capturePhotoToFile.
  capturePhoto: async () => ({
    saveToTemporaryFileAsync: async () => {
      throw new Error('Photos with HDR cannot be saved to a File');
    },
    dispose() {},
  }),
};
/**
 * Set by startRecording, so a recording must have begun before a test can end it or break it off.
 */
let mockFinish: (path: string) => void;
let mockBreakOff: (failure: Error) => void;
const mockRecorder = {
  filePath: '/clip.mp4',
  recordedFileSize: 0,
  startRecording: async (onFinished: typeof mockFinish, onError: typeof mockBreakOff) => {
    mockFinish = onFinished;
    mockBreakOff = onError;
  },
  stopRecording: async () => mockFinish('/clip.mp4'),
};
const mockVideos = { outputOrientation: 'up', createRecorder: async () => mockRecorder };
let mockTurnPhone: (orientation: string) => void;
// Jest lifts this call above the imports and lets the factory use outer variables only if their
// names begin with "mock", hence the renamed React hooks.
jest.mock('react-native-vision-camera', () => ({
  CommonDynamicRanges: {},
  useCameraDevice: () => mockDevice,
  usePhotoOutput: () => mockPhotos,
  useVideoOutput: () => mockVideos,
  Camera: function Camera({ onConfigured, orientationSource = 'device' }: CameraProps) {
    const [orientation, turn] = mockUseState('up');
    mockTurnPhone = turn;
    // Without a dependency list this runs after each render. A turn made while the source is not
    // the device is therefore caught up on when the source changes back.
    mockUseEffect(() => {
      if (orientationSource === 'device') mockVideos.outputOrientation = orientation;
    });
    mockUseEffect(() => onConfigured?.(), []);
    return null;
  },
}));
jest.mock('expo-image', () => ({
  Image: { loadAsync: async () => ({ width: 48, height: 64, release() {} }) },
}));

const nothing = () => {};

function open(mode: 'photo' | 'video') {
  const camera = createRef<CameraControls>();
  const zoom = makeMutable(1);
  const props = { mode, zoom, onReady: nothing, onStopped: nothing, onError: nothing };
  render(
    <CameraView ref={camera} hasSound hdr isActive lowLightBoost={false} side="back" {...props} />,
  );
  return camera.current!;
}

test('a clip stays the way round it was begun, however the phone is turned', async () => {
  const camera = open('video');
  const onFinished = jest.fn();
  await act(async () => camera.startRecording({ flash: 'off', onFinished, onError: nothing }));
  act(() => mockTurnPhone('left'));
  // The phone was turned in mid-recording, but the output keeps the orientation the clip began
  // with. It follows to "left" once the clip has stopped.
  expect(mockVideos.outputOrientation).toBe('up');

  await act(async () => camera.stopRecording());
  expect(onFinished).toHaveBeenCalledWith(expect.objectContaining({ uri: 'file:///clip.mp4' }));
  expect(mockVideos.outputOrientation).toBe('left');
});

// The last column is how often onFinished runs; onError runs in the other cases. With storage full
// and 5000 bytes written the clip is kept (1 and 0), with 0 bytes it is an error (0 and 1).
test.each([
  ['full', 'ERROR_INSUFFICIENT_STORAGE', 5000, 1],
  ['full before there was anything', 'ERROR_INSUFFICIENT_STORAGE', 0, 0],
  ['at fault', 'ERROR_ENCODING_FAILED', 5000, 0],
])('a clip on a phone that is %s', async (_, message, size, clips) => {
  const camera = open('video');
  const [onFinished, onError] = [jest.fn(), jest.fn()];
  await act(async () => camera.startRecording({ flash: 'off', onFinished, onError }));
  // The recorder is shared, so each case sets the size itself and does not inherit the one before.
  mockRecorder.recordedFileSize = size;
  act(() => mockBreakOff(new Error(message)));
  expect([onFinished, onError].map(({ mock }) => mock.calls.length)).toEqual([clips, 1 - clips]);
});

test('a photo with HDR has a file', async () => {
  const photo = await open('photo').takePhoto('off');
  // The output reports 4000 by 3000 while the loaded image is upright at 48 by 64, and the sides
  // come out swapped to 3000 by 4000.
  expect(photo).toEqual({ uri: 'file:///photo.jpg', width: 3000, height: 4000 });
});
