import { act, render } from '@testing-library/react-native';
import { createRef, useEffect as mockUseEffect, useState as mockUseState } from 'react';
import { makeMutable } from 'react-native-reanimated';
import type { CameraProps } from 'react-native-vision-camera';

import { type CameraControls, CameraView } from './CameraView';

const mockDevice = {};
const mockPhotos = {
  currentResolution: { width: 4000, height: 3000 },
  capturePhotoToFile: async () => ({ filePath: '/photo.jpg' }),
  capturePhoto: async () => ({
    saveToTemporaryFileAsync: async () => {
      throw new Error('Photos with HDR cannot be saved to a File');
    },
    dispose() {},
  }),
};
const mockVideos = {
  outputOrientation: 'up',
  createRecorder: async () => {
    let finish: (path: string) => void;
    return {
      filePath: '/clip.mp4',
      startRecording: async (onFinished: typeof finish, onError: typeof mockBreakOff) => {
        finish = onFinished;
        mockBreakOff = onError;
      },
      stopRecording: async () => finish('/clip.mp4'),
    };
  },
};
let mockBreakOff: (failure: Error) => void;
let mockTurnPhone: (orientation: string) => void;
jest.mock('react-native-vision-camera', () => ({
  CommonDynamicRanges: {},
  useCameraDevice: () => mockDevice,
  usePhotoOutput: () => mockPhotos,
  useVideoOutput: () => mockVideos,
  Camera: function Camera({ onConfigured, orientationSource = 'device' }: CameraProps) {
    const [orientation, turn] = mockUseState('up');
    mockTurnPhone = turn;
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
  expect(mockVideos.outputOrientation).toBe('up');

  await act(async () => camera.stopRecording());
  expect(onFinished).toHaveBeenCalledWith(expect.objectContaining({ uri: 'file:///clip.mp4' }));
  expect(mockVideos.outputOrientation).toBe('left');
});

test.each([
  ['an iPhone for a call', 'AVErrorRecordingSuccessfullyFinishedKey=true, Code=-11818', 1],
  ['an iPhone before there was anything', 'AVErrorRecordingSuccessfullyFinishedKey=false', 0],
  ['Android for want of room', 'ERROR_INSUFFICIENT_STORAGE', 1],
  ['Android for another reason', 'ERROR_ENCODING_FAILED', 0],
])('a clip that is ended by %s', async (_, message, clips) => {
  const camera = open('video');
  const [onFinished, onError] = [jest.fn(), jest.fn()];
  await act(async () => camera.startRecording({ flash: 'off', onFinished, onError }));
  act(() => mockBreakOff(new Error(message)));
  expect(onFinished).toHaveBeenCalledTimes(clips);
  expect(onError).toHaveBeenCalledTimes(1 - clips);
});

test('a photo with HDR has a file', async () => {
  const photo = await open('photo').takePhoto('off');
  expect(photo).toEqual({ uri: 'file:///photo.jpg', width: 3000, height: 4000 });
});
