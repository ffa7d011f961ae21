/*
 * Shows the live camera picture with its controls and turns taps, holds, app changes and the time
 * limit into calls on a camera store that lives as long as the component. The ref to `CameraView`
 * goes into the store's methods, which do the taking, and the result comes back through `onMedia`.
 * The view is mounted while still hidden, because its `onReady` is what wakes the shutter. Zoom
 * stays out of the store, in shared values that gesture, indicator and view have in common.
 */
import { observer } from 'mobx-react-lite';
import { use, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import Animated, {
  clamp,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import useLatestCallback from 'use-latest-callback';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useIsInView } from '@/frame/navigation/useIsInView';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import type { MediaObject } from '@/media/services/MediaObject';
import {
  type CameraControls,
  type CameraMode,
  CameraView,
  useCameraDevice,
} from '@/platform/CameraView';
import { setKeepAwake } from '@/platform/keepAwake';

import { CameraButton, CamIcon, FlashIcon, HdrIcon, LowLightIcon, NoIcon } from './CameraIcons';
import { createCameraStore } from './createCameraStore';
import { FadeFrom } from './FadeFrom';
import { FocusGesture } from './FocusGesture';
import { FocusIndicator } from './FocusIndicator';
import { PermissionsContext } from './PermissionsContext';
import { RecordButton } from './RecordButton';
import { useCameraStyle } from './useCameraStyle';
import { VideoClock } from './VideoClock';
import { ZoomGesture } from './ZoomGesture';
import { ZoomIndicator } from './ZoomIndicator';

/** What comes nearer than this is a blur. */
const MOST_ZOOM = 20;

/** The screen opens before the camera does, in milliseconds. */
const OPENING = 50;

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'black', pointerEvents: 'none' },
  hidden: { opacity: 0 },
});

interface CameraProps {
  mode: CameraMode;
  /** The camera rests. */
  disabled: boolean;
  onMedia: (media: MediaObject) => unknown;
  /** Asks for the mode "video". Without it there are photos alone. */
  onForceVideo?: () => void;
  onPressGallery: () => void;
  /**
   * Also called once on mount with the first value, not just when a recording starts or ends.
   */
  onRecording: (isRecording: boolean) => void;
}

/** The picture of the camera, and all that takes photos and clips of it. */
export const Camera = observer(function Camera({
  mode,
  disabled,
  onMedia,
  onForceVideo,
  onPressGallery,
  onRecording,
}: CameraProps) {
  // The store is built once and keeps this function. Its identity stays the same while it calls
  // the newest `onMedia`, so a re-render of the parent never leaves the store with an old handler.
  const take = useLatestCallback(onMedia);
  const [store] = useState(() => createCameraStore({ onMedia: take }));
  const camera = useRef<CameraControls>(null);
  const device = useCameraDevice(store.cameraType);
  const [microphone] = use(PermissionsContext);
  const style = useCameraStyle();
  const isInView = useIsInView();
  // Covered by another screen, resting for a review or not yet opened: each of these alone turns
  // the camera off.
  const isActive = store.show && isInView && !disabled;
  const { recording, ready } = store;

  // Leaving within those 50 ms clears the timer, so the store is not told to show a camera that is
  // gone.
  useEffect(() => {
    const timer = setTimeout(() => store.showCam(), OPENING);
    return () => clearTimeout(timer);
  }, [store]);
  // Follows the view and not `isActive`: the display stays on during a review too. The cleanup
  // gives it back on leaving the view as well as on unmounting.
  useEffect(() => {
    if (!isInView) return undefined;
    setKeepAwake(true, 'camera');
    return () => setKeepAwake(false, 'camera');
  }, [isInView]);
  // While the camera is still on: the clip is kept.
  useLayoutEffect(() => {
    // `recordVideo` both starts and ends a clip. Without the check of `recording`, a camera that
    // turns off would begin one.
    if (!isActive && store.recording) store.recordVideo(camera.current!);
  }, [isActive, store]);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      // Once another app is in front, an iPhone writes no clip to its end any more.
      if (state === 'inactive' && store.recording) store.recordVideo(camera.current!);
    });
    return () => subscription.remove();
  }, [store]);
  // Whoever leaves has no use for the clip, nor for a message that it broke off.
  useLayoutEffect(
    () => () => {
      // Must be the cleanup of a layout effect: it runs while the ref still holds the view. After
      // an ordinary effect's cleanup `camera.current` would already be null.
      if (store.recording) store.recordVideo(camera.current!);
    },
    [store],
  );
  const tellRecording = useLatestCallback(onRecording);
  useLayoutEffect(() => tellRecording(recording), [tellRecording, recording]);

  // The hooks below have to run even when there is no device, so the range falls back to 1 to 1.
  const { minZoom = 1, neutralZoom = 1 } = device ?? {};
  // A lens that reaches 123 is held to 20, one that reaches 8 keeps its 8.
  const range = { minZoom, maxZoom: Math.min(device?.maxZoom ?? 1, MOST_ZOOM) };
  const { maxZoom } = range;
  const zoom = useSharedValue(0);
  const isZooming = useSharedValue(false);
  // `zoom` is the raw value and may lie outside the range; the view gets the clamped one. With a
  // range of 1 to 20, a raw 25 is shown as 20, and the 0 from the start as 1 until the effect
  // below sets the neutral zoom.
  const shownZoom = useDerivedValue(() => clamp(zoom.get(), minZoom, maxZoom));
  useEffect(() => zoom.set(neutralZoom), [zoom, neutralZoom]);

  /** After a review it takes a moment to wake up. A tap meanwhile counts once it has. */
  const wakingUp = useRef({ isAwake: false, isTapped: false });
  // A running clip skips the check for being awake, so that it can be ended at any time. Several
  // taps before that set the same flag and give one shot.
  const shoot = () => {
    if (!wakingUp.current.isAwake && !recording) wakingUp.current.isTapped = true;
    else if (mode === 'photo') void store.takePicture(camera.current!);
    else store.recordVideo(camera.current!);
  };
  // The flag is read before it is replaced, and `isAwake` is set before `shoot` runs; otherwise
  // the tap would just be noted again.
  const onReady = () => {
    store.isReady();
    const { isTapped } = wakingUp.current;
    wakingUp.current = { isAwake: true, isTapped: false };
    if (isTapped) shoot();
  };
  // A tap that was noted but not yet answered is dropped here, so it does not go off when the
  // camera next wakes.
  const onStopped = () => {
    wakingUp.current = { isAwake: false, isTapped: false };
  };
  const tapShutter = useSingleTap(shoot);
  // Holding starts a clip even from photo mode. The parent is asked for "video" first, because the
  // release ends in `shoot`, which looks at `mode`: were it still "photo", letting go would take a
  // picture instead of ending the clip.
  const recordWhileHeld = () => {
    // During a recording a second call would end the clip, so a long press then does nothing.
    if (recording || !onForceVideo) return;
    const { i18n, permissions } = serviceLocator;
    if (permissions.canUploadVideo()) {
      onForceVideo();
      store.recordVideo(camera.current!, true);
    } else {
      showNotification(i18n.t('composer.create.mediaVideoError'));
    }
  };
  // Stands after the hooks, whose number must not change between renders.
  if (!device) return null;

  // HDR and low light are the member's wish combined with what the lens supports, so the wish
  // survives a change to a lens without them. `NoIcon` keeps the shutter in its place when a
  // control is missing. The clock ends the clip through `shoot`, and checks `recording` first,
  // since a late timer would otherwise start a new one.
  return (
    <>
      <View style={[StyleSheet.absoluteFill, !ready && styles.hidden]}>
        <ZoomGesture {...range} enabled={store.show} isZooming={isZooming} zoom={zoom}>
          <FocusGesture camera={camera} device={device} store={store}>
            <CameraView
              ref={camera}
              hasSound={microphone === 'granted'}
              hdr={store.hdr && device.supportsHdr}
              isActive={isActive}
              lowLightBoost={store.lowLightBoost && device.supportsLowLightBoost}
              mode={mode}
              onError={(failure) => serviceLocator.log.exception('[Camera]', failure)}
              onReady={onReady}
              onStopped={onStopped}
              side={store.cameraType}
              zoom={shownZoom}
            />
          </FocusGesture>
        </ZoomGesture>
        {ready && <Shade />}
        {store.focusPoint && <FocusIndicator {...store.focusPoint} />}
        <ZoomIndicator {...range} isZooming={isZooming} style={style.zoom} zoom={zoom} />
        <FadeFrom delay={150} direction="right" style={style.lowLight}>
          <LowLightIcon store={store} />
        </FadeFrom>
      </View>
      {recording && (
        <VideoClock
          getTime={store.getRecordedTime}
          isRunning={!store.recordingPaused}
          onTimer={() => store.recording && shoot()}
          style={style.clock}
          timer={store.videoLimit}
        />
      )}
      {ready && (
        <View style={style.bar}>
          <View style={style.group}>
            {recording ? (
              <FadeFrom delay={110}>
                <CameraButton
                  accessibilityLabel={store.recordingPaused ? 'Resume' : 'Pause'}
                  icon={{
                    type: 'ionicon',
                    name: store.recordingPaused ? 'play-circle-outline' : 'pause-circle-outline',
                    size: 45,
                  }}
                  onPress={() => store.toggleRecording(camera.current!)}
                />
              </FadeFrom>
            ) : (
              <>
                <FadeFrom delay={150}>
                  <CameraButton
                    accessibilityLabel={serviceLocator.i18n.t('capture.attach')}
                    icon={{ type: 'ionicon', name: 'image' }}
                    onPress={onPressGallery}
                  />
                </FadeFrom>
                <FadeFrom delay={110}>
                  {device.supportsHdr ? <HdrIcon store={store} /> : <NoIcon />}
                </FadeFrom>
              </>
            )}
          </View>
          <FadeFrom delay={30}>
            <RecordButton
              isPhoto={mode === 'photo'}
              onLongPress={recordWhileHeld}
              onPressOut={store.pulse ? shoot : tapShutter}
              pulse={store.pulse}
              size={70}
              store={store}
            />
          </FadeFrom>
          <View style={style.group}>
            <FadeFrom delay={110}>
              {device.hasFlash && !recording ? <FlashIcon store={store} /> : <NoIcon />}
            </FadeFrom>
            {(IS_IOS || !recording) && (
              <FadeFrom delay={150}>
                <CamIcon store={store} />
              </FadeFrom>
            )}
          </View>
        </View>
      )}
    </>
  );
});

/** The camera comes out of the dark. */
function Shade() {
  // Starts opaque and fades within a second. It is mounted when `ready` turns true, so the fade
  // plays anew each time that happens.
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.set(withTiming(0, { duration: 1000 }));
  }, [opacity]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.shade, fading]} />;
}
