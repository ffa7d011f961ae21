import { Image } from 'expo-image';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { type DerivedValue, useAnimatedReaction } from 'react-native-reanimated';
import {
  Camera,
  type CameraDevice as SystemDevice,
  type CameraRef,
  type CameraVideoOutput,
  CommonDynamicRanges,
  type Recorder,
  type Size,
  useCameraDevice as useSystemDevice,
  usePhotoOutput,
  useVideoOutput,
} from 'react-native-vision-camera';

export type CameraSide = 'back' | 'front';
export type CameraMode = 'photo' | 'video';
export type FlashMode = 'off' | 'auto' | 'on';

/** What a camera of the device can do. */
export interface CameraDevice {
  hasFlash: boolean;
  supportsFocus: boolean;
  supportsHdr: boolean;
  supportsLowLightBoost: boolean;
  minZoom: number;
  maxZoom: number;
  /** At which it shows what other apps call 1x. */
  neutralZoom: number;
}

/** A file that the camera has written, as large as it is seen: upright. */
interface Shot {
  uri: string;
  width: number;
  height: number;
  /** The file itself, in browsers. */
  file?: Blob;
}

export interface RecordingOptions {
  flash: FlashMode;
  /** Without a clip if it was stopped before it had begun. */
  onFinished: (clip?: Shot) => void;
  onError: (failure: unknown) => void;
}

export interface CameraControls {
  takePhoto(flash: FlashMode): Promise<Shot>;
  /** Begins once the camera is ready for it. */
  startRecording(options: RecordingOptions): void;
  stopRecording(): void;
  pauseRecording(): void;
  resumeRecording(): void;
  /** Sharpens what is at the point of the view. */
  focus(point: { x: number; y: number }): void;
}

export interface CameraViewProps {
  side: CameraSide;
  mode: CameraMode;
  /** Off, it is dark and uses no power. */
  isActive: boolean;
  hasSound: boolean;
  hdr: boolean;
  lowLightBoost: boolean;
  /** Followed without a detour over JavaScript's own thread. */
  zoom: DerivedValue<number>;
  /** It sees something. Comes each time that it wakes up. */
  onReady: () => void;
  onStopped: () => void;
  onError: (failure: unknown) => void;
  ref: Ref<CameraControls>;
}

export function useCameraDevice(side: CameraSide): CameraDevice | undefined {
  const device = useSystemDevice(side);
  return (
    device && {
      hasFlash: device.hasFlash,
      supportsFocus: device.supportsFocusMetering,
      supportsHdr: device.supportsPhotoHDR,
      supportsLowLightBoost: device.supportsLowLightBoost,
      minZoom: device.minZoom,
      maxZoom: device.maxZoom,
      neutralZoom: findNeutralZoom(device),
    }
  );
}

/** What the camera sees. It fills its parent. */
export function CameraView(props: CameraViewProps) {
  const device = useSystemDevice(props.side);
  return device ? <DeviceView {...props} device={device} /> : null;
}

function DeviceView({
  device,
  mode,
  isActive,
  hasSound,
  hdr,
  lowLightBoost,
  zoom,
  onReady,
  onStopped,
  onError,
  ref,
}: CameraViewProps & { device: SystemDevice }) {
  const [camera, setCamera] = useState<CameraRef | null>(null);
  const photos = usePhotoOutput({
    // An iPhone would write a format that few others read.
    containerFormat: 'jpeg',
    qualityPrioritization: device.supportsSpeedQualityPrioritization ? 'speed' : 'balanced',
  });
  const videos = useVideoOutput({
    enableAudio: hasSound,
    fileType: 'mp4',
    // Goes on when the member turns to the other camera, as they can on iOS.
    enablePersistentRecorder: Platform.OS === 'ios',
  });
  const videoDynamicRange = hdr ? CommonDynamicRanges.ANY_HDR : CommonDynamicRanges.ANY_SDR;
  const recording = useRef<Recording>(undefined);
  /** Until its file is there. */
  const [isRecording, setRecording] = useState(false);
  /** What the camera is set up for. */
  const ready = useRef<CameraMode>(undefined);

  const controller = camera?.controller;
  useAnimatedReaction(
    () => zoom.get(),
    (factor) => {
      // The camera may be on its way out.
      controller?.setZoom(factor).catch(() => {});
    },
    [controller],
  );

  useEffect(
    () => () => {
      ready.current = undefined;
    },
    [mode],
  );
  const startRecorder = () => {
    if (!recording.current || recording.current.isStarted) return;
    setRecording(true);
    void recording.current.start();
  };
  const onConfigured = () => {
    ready.current = mode;
    if (mode === 'video') startRecorder();
  };

  const setTorch = (torch: 'on' | 'off') => {
    if (device.hasTorch) controller?.setTorchMode(torch).catch(onError);
  };
  useImperativeHandle(ref, () => ({
    async takePhoto(flash) {
      const settings = { flashMode: device.hasFlash ? flash : 'off' };
      if (hdr) {
        // Once it is in memory, the library cannot write such a photo any more.
        const { filePath } = await photos.capturePhotoToFile(settings, {});
        return readShot(filePath, photos.currentResolution!);
      }
      const photo = await photos.capturePhoto(settings, {});
      try {
        return await readShot(await photo.saveToTemporaryFileAsync(), photo);
      } finally {
        photo.dispose();
      }
    },
    startRecording(options) {
      recording.current = new Recording(videos, {
        ...options,
        onFinished: (clip) => {
          setRecording(false);
          options.onFinished(clip);
        },
        onError: (failure) => {
          setRecording(false);
          options.onError(failure);
        },
      });
      if (options.flash === 'on') setTorch('on');
      if (ready.current === 'video') startRecorder();
    },
    stopRecording() {
      recording.current?.stop();
      recording.current = undefined;
      setTorch('off');
    },
    pauseRecording: () => void recording.current?.pause()?.catch(onError),
    resumeRecording: () => void recording.current?.resume()?.catch(onError),
    focus: (point) => void camera?.focusTo(point).catch(onError),
  }));

  return (
    <Camera
      ref={setCamera}
      constraints={[{ fps: 30 }, mode === 'photo' ? { photoHDR: hdr } : { videoDynamicRange }]}
      device={device}
      // Cameras without it take no answer, not even that it stays off.
      enableLowLightBoost={device.supportsLowLightBoost ? lowLightBoost : undefined}
      isActive={isActive}
      onConfigured={onConfigured}
      onError={onError}
      onStarted={onReady}
      onStopped={onStopped}
      // An iPhone would turn the picture within the clip, and squeeze it into the old shape.
      orientationSource={isRecording ? 'custom' : 'device'}
      outputs={[mode === 'photo' ? photos : videos]}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** One clip, from the wish for it to its file. */
class Recording {
  private recorder?: Recorder;
  isStarted = false;
  private isPaused = false;
  private isStopped = false;

  constructor(
    private readonly output: CameraVideoOutput,
    private readonly options: RecordingOptions,
  ) {}

  async start(): Promise<void> {
    this.isStarted = true;
    const { output, options } = this;
    const size = getUprightSize(output);
    const finish = (path: string) => options.onFinished({ uri: toUri(path), ...size });
    try {
      const recorder = await output.createRecorder({});
      if (this.isStopped) {
        options.onFinished();
        return;
      }
      await recorder.startRecording(finish, (failure) => {
        // Android counts it as a failure that the phone is full, and keeps what there was room for.
        const isFull = failure.message.includes('ERROR_INSUFFICIENT_STORAGE');
        if (isFull && recorder.recordedFileSize > 0) finish(recorder.filePath);
        else options.onError(failure);
      });
      this.recorder = recorder;
      if (this.isStopped) this.stop();
      else if (this.isPaused) await this.pause();
    } catch (failure) {
      options.onError(failure);
    }
  }

  pause(): Promise<void> | undefined {
    this.isPaused = true;
    return this.recorder?.pauseRecording();
  }

  resume(): Promise<void> | undefined {
    this.isPaused = false;
    return this.recorder?.resumeRecording();
  }

  stop(): void {
    this.isStopped = true;
    if (!this.isStarted) this.options.onFinished();
    this.recorder?.stopRecording().catch(this.options.onError);
  }
}

const toUri = (path: string) => (path.startsWith('/') ? `file://${path}` : path);

/** The camera tells how large its sensor is, and notes in the file how it was held. */
async function readShot(path: string, { width, height }: Size): Promise<Shot> {
  const uri = toUri(path);
  const small = await Image.loadAsync(uri, { maxWidth: 64 });
  const isTall = small.height > small.width;
  small.release();
  return { uri, ...turn({ width, height }, isTall) };
}

function getUprightSize({ currentResolution, outputOrientation }: CameraVideoOutput): Size {
  const isTall = outputOrientation === 'up' || outputOrientation === 'down';
  return turn(currentResolution ?? { width: 0, height: 0 }, isTall);
}

function turn({ width, height }: Size, isTall: boolean): Size {
  const [short, long] = [Math.min(width, height), Math.max(width, height)];
  return isTall ? { width: short, height: long } : { width: long, height: short };
}

/** An iPhone's cameras in one count from the widest, which sees more than others do at 1x. */
function findNeutralZoom({ physicalDevices, zoomLensSwitchFactors }: SystemDevice): number {
  if (Platform.OS !== 'ios') return 1;
  const usual = physicalDevices.findIndex(({ type }) => type === 'wide-angle');
  return zoomLensSwitchFactors[usual - 1] ?? 1;
}
