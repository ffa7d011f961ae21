/*
 * Shows a webcam's stream in a video element, and makes photos and clips of it by way of a canvas.
 * An effect opens the stream while the view is active; takePhoto and Recording then draw the
 * element's current frame onto a canvas of the stream's own size, enlarged by the current zoom. A
 * clip is what MediaRecorder makes of that canvas, with the microphone's tracks added where sound
 * is wanted. Stopping, pausing and resuming act on the Recording that the last startRecording put
 * in the ref, and do nothing before it.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import useLatestCallback from 'use-latest-callback';

import type * as native from './CameraView';

/** The better one comes first, for players that know only the usual. */
const CLIP_TYPES = ['video/mp4;codecs=avc1,opus', 'video/mp4', 'video/webm'];

const DEVICE: native.CameraDevice = {
  hasFlash: false,
  supportsFocus: false,
  supportsHdr: false,
  supportsLowLightBoost: false,
  minZoom: 1,
  maxZoom: 4,
  neutralZoom: 1,
};

const styles = StyleSheet.create({ fill: StyleSheet.absoluteFill });

export const useCameraDevice: typeof native.useCameraDevice = () => DEVICE;

/** What the computer's camera sees. The zoom is our own: it enlarges the middle. */
export function CameraView({
  side,
  isActive,
  hasSound,
  zoom,
  onReady,
  onStopped,
  onError,
  ref,
}: native.CameraViewProps) {
  const video = useRef<HTMLVideoElement>(null);
  const recording = useRef<Recording>(undefined);
  const { width, height } = useWindowDimensions();
  const isUpright = height > width;
  // Keeps one identity over all renders, so that a new callback from the parent does not close and
  // reopen the camera.
  const tellStop = useLatestCallback(onStopped);
  const tellFailure = useLatestCallback(onError);

  useEffect(() => {
    if (!isActive) return undefined;
    let isWanted = true;
    // Bare numbers are wishes, not demands: a camera without this size still opens, at another.
    const size = isUpright ? { width: 1080, height: 1440 } : { width: 1440, height: 1080 };
    const facingMode = side === 'back' ? 'environment' : 'user';
    const opening = navigator.mediaDevices.getUserMedia({ video: { ...size, facingMode } });
    opening.then((stream) => {
      if (isWanted) video.current!.srcObject = stream;
      else close(stream);
    }, tellFailure);
    return () => {
      isWanted = false;
      // Closes the stream even if it arrives only after the cleanup. A refusal has already gone to
      // tellFailure, so it is swallowed here.
      opening.then(close, () => {});
      tellStop();
    };
  }, [isActive, side, isUpright, tellStop, tellFailure]);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const canvas = createCanvas(video.current!);
      drawFrame(canvas, video.current!, zoom.get());
      const { width, height } = canvas;
      const file = await new Promise<Blob | null>((resolve) =>
        canvas.toBlob(resolve, 'image/jpeg', 0.9),
      );
      // toBlob gives null for a canvas without area, as before the video knows its size.
      if (!file) throw new Error('The camera gave no picture');
      return { uri: URL.createObjectURL(file), width, height, file };
    },
    startRecording(options) {
      recording.current = new Recording(options);
      // The zoom goes in as a function, to be read anew for each frame of the clip.
      void recording.current.start(video.current!, () => zoom.get(), hasSound);
    },
    stopRecording: () => recording.current?.stop(),
    pauseRecording: () => recording.current?.recorder?.pause(),
    resumeRecording: () => recording.current?.recorder?.resume(),
    focus() {},
  }));

  const enlarged = useAnimatedStyle(() => ({ transform: [{ scale: zoom.get() }] }));
  return (
    <Animated.View style={[styles.fill, enlarged]}>
      <video
        ref={video}
        autoPlay
        muted
        onPlaying={onReady}
        playsInline
        style={{ width: '100%', height: '100%', objectFit: 'cover' }}
      />
    </Animated.View>
  );
}

class Recording {
  recorder?: MediaRecorder;
  private hasPicture = false;
  private isStopped = false;

  constructor(private readonly options: native.RecordingOptions) {}

  async start(video: HTMLVideoElement, getZoom: () => number, hasSound: boolean): Promise<void> {
    const { onFinished, onError } = this.options;
    try {
      const canvas = createCanvas(video);
      const { width, height } = canvas;
      const stream = canvas.captureStream();
      if (hasSound) {
        const sound = await navigator.mediaDevices.getUserMedia({ audio: true });
        sound.getTracks().forEach((track) => stream.addTrack(track));
      }
      // The user may stop while the browser still asks for the microphone. There is no recorder
      // yet, so it ends without a clip.
      if (this.isStopped) {
        close(stream);
        onFinished();
        return;
      }
      const mimeType = CLIP_TYPES.find((type) => MediaRecorder.isTypeSupported(type));
      const recorder = new MediaRecorder(stream, { mimeType });
      const draw = () => {
        drawFrame(canvas, video, getZoom());
        if (recorder.state !== 'inactive') requestAnimationFrame(draw);
      };
      recorder.ondataavailable = ({ data: file }) => {
        close(stream);
        onFinished({ uri: URL.createObjectURL(file), width, height, file });
      };
      recorder.onerror = onError;
      recorder.onstart = () => {
        this.hasPicture = true;
        if (this.isStopped) this.stop();
      };
      // Must come before draw(), which goes on only while the recorder is not inactive. Without a
      // time slice the data comes once, after the stop, as the whole clip.
      recorder.start();
      draw();
      this.recorder = recorder;
    } catch (failure) {
      onError(failure);
    }
  }

  /**
   * Before the start event it only notes the wish, which start() or onstart then carries out.
   */
  stop(): void {
    this.isStopped = true;
    // A slow computer has sound before it has a picture, and would leave it at that.
    if (this.hasPicture) this.recorder?.stop();
    else this.recorder?.resume();
  }
}

const close = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

function createCanvas({ videoWidth, videoHeight }: HTMLVideoElement): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = videoWidth;
  canvas.height = videoHeight;
  return canvas;
}

function drawFrame(canvas: HTMLCanvasElement, video: HTMLVideoElement, zoom: number): void {
  const { width, height } = canvas;
  const context = canvas.getContext('2d')!;
  // At zoom 2, a 1440 x 1080 frame is drawn 2880 x 2160 from (-720, -540), so its middle 720 x 540
  // fills the canvas.
  context.drawImage(
    video,
    (width - width * zoom) / 2,
    (height - height * zoom) / 2,
    width * zoom,
    height * zoom,
  );
}
