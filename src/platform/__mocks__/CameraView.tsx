/*
 * A camera for tests: the view draws nothing, leaves its latest props in `lens` and hands out
 * `camera` through its ref. All of it is shared by the tests of a file, calls and recording
 * included, until something resets it.
 */
import { useImperativeHandle } from 'react';

import type { CameraControls, CameraViewProps, RecordingOptions } from '../CameraView';

export const device = {
  hasFlash: true,
  supportsFocus: true,
  supportsHdr: true,
  supportsLowLightBoost: false,
  minZoom: 1,
  maxZoom: 10,
  neutralZoom: 1,
};

export const photo = { uri: 'file:///photo.jpg', width: 1200, height: 1600 };
export const clip = { uri: 'file:///clip.mp4', width: 1080, height: 1920 };

/** What the screen wants of the camera, and what becomes of it: tests end a recording badly themselves. */
export const lens = {
  props: {} as CameraViewProps,
  recording: undefined as RecordingOptions | undefined,
};

/**
 * `stopRecording` reports `clip` before it returns, and nothing if no recording has begun. It
 * leaves `lens.recording` in place, so a second call reports again.
 */
export const camera: jest.Mocked<CameraControls> = {
  takePhoto: jest.fn(async (_flash) => photo),
  startRecording: jest.fn((options) => void (lens.recording = options)),
  stopRecording: jest.fn(() => lens.recording?.onFinished(clip)),
  pauseRecording: jest.fn(),
  resumeRecording: jest.fn(),
  focus: jest.fn(),
};

export const useCameraDevice = () => device;

export function CameraView(props: CameraViewProps) {
  lens.props = props;
  useImperativeHandle(props.ref, () => camera);
  return null;
}
