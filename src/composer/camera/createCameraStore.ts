import { makeAutoObservable, observableRef } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { MediaObject } from '@/media/services/MediaObject';
import type { CameraControls, CameraSide, FlashMode } from '@/platform/CameraView';

import { Stopwatch } from './Stopwatch';

/** In seconds, on a network that sets none. */
const USUAL_LIMIT = 5700;

/** How long the frame stays where the member has tapped, in milliseconds. */
const FOCUS_TIME = 1300;

const NEXT_FLASH: Record<FlashMode, FlashMode> = { off: 'auto', auto: 'on', on: 'off' };

interface Point {
  x: number;
  y: number;
}

export type CameraStore = ReturnType<typeof createCameraStore>;

/** What the member has set, and the clip that is being recorded. */
export function createCameraStore(source: { readonly onMedia: (media: MediaObject) => unknown }) {
  const watch = new Stopwatch();
  let hiding: ReturnType<typeof setTimeout> | undefined;
  let isTaking = false;
  /** The file of the clip is being written. */
  let isFinishing = false;

  return makeAutoObservable(
    {
      /** Of a recording, in seconds. */
      videoLimit: serviceLocator.config.settings?.max_video_length ?? USUAL_LIMIT,
      cameraType: 'back' as CameraSide,
      // These stay as chosen on a camera that lacks them.
      flashMode: 'off' as FlashMode,
      hdr: false,
      lowLightBoost: false,
      /** Running or paused. */
      recording: false,
      recordingPaused: false,
      show: false,
      /** The recording lasts as long as the button is held. */
      pulse: false,
      ready: false,
      focusPoint: false as false | Point,

      /** Of the recording, without its pauses, in milliseconds. */
      getRecordedTime: () => watch.time,

      async takePicture(camera: CameraControls): Promise<void> {
        if (isTaking) return;
        isTaking = true;
        try {
          const photo = await camera.takePhoto(this.flashMode);
          await source.onMedia({ type: 'image/jpeg', ...photo });
        } catch (failure) {
          serviceLocator.log.exception('[CameraStore] takePicture', failure);
        } finally {
          isTaking = false;
        }
      },

      /** Starts a recording, or ends the one under way. */
      recordVideo(camera: CameraControls, pulse = false): void {
        if (this.recording) {
          this.setRecording(false);
          isFinishing = true;
          camera.stopRecording();
          return;
        }
        if (isFinishing) return;
        this.setRecording(true, pulse);
        camera.startRecording({
          flash: this.flashMode,
          onFinished: (clip) => {
            isFinishing = false;
            // It may have ended by itself.
            this.setRecording(false);
            if (!clip) return;
            // The file ends a moment after the limit that has stopped it.
            const duration = Math.min(watch.time, this.videoLimit * 1000);
            source.onMedia({ type: 'video/mp4', ...clip, duration });
          },
          onError: (failure) => {
            isFinishing = false;
            serviceLocator.log.exception('[CameraStore] recordVideo', failure);
            showNotification(serviceLocator.i18n.t('errorMessage'), 'danger');
            this.setRecording(false);
          },
        });
      },
      toggleRecording(camera: CameraControls): void {
        this.recordingPaused = !this.recordingPaused;
        if (this.recordingPaused) {
          watch.pause();
          camera.pauseRecording();
        } else {
          watch.resume();
          camera.resumeRecording();
        }
      },
      setRecording(recording: boolean, pulse = false): void {
        if (recording) watch.restart();
        else watch.pause();
        this.recording = recording;
        this.pulse = pulse;
        this.recordingPaused = false;
      },

      showCam(): void {
        this.show = true;
      },
      isReady(): void {
        this.ready = true;
      },
      setFocus(point: Point): void {
        this.focusPoint = point;
        clearTimeout(hiding);
        hiding = setTimeout(() => this.hideFocus(), FOCUS_TIME);
      },
      hideFocus(): void {
        this.focusPoint = false;
      },
      toggleFlash(): void {
        this.flashMode = NEXT_FLASH[this.flashMode];
      },
      toggleCamera(): void {
        this.cameraType = this.cameraType === 'back' ? 'front' : 'back';
      },
      toggleHdr(): void {
        this.hdr = !this.hdr;
      },
      toggleLowLightBoost(): void {
        this.lowLightBoost = !this.lowLightBoost;
      },
    },
    { focusPoint: observableRef },
  );
}
