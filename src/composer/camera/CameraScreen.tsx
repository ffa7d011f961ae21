/*
 * Joins the camera and the review of what it took into one screen, steered by a capture store. As
 * long as the store has no media the camera is live; once there is some, the review lies over it
 * and the bottom bar changes. Closing during a review leads back to the camera, otherwise it
 * leaves the screen. Status bar, navigation bar and orientation are set while the screen has
 * focus, so that the screens around it keep their own.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ActivityIndicator, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { ICON_SIZES } from '@/foundation/styles/tokens';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButton } from '@/kit/icons/IconButton';
import { FloatingBackButton } from '@/kit/screens/FloatingBackButton';
import { isVideo } from '@/media/services/MediaObject';
import { onBackPress } from '@/platform/backButton';
import { setNavigationBarStyle } from '@/platform/navigationBar';
import { Orientation } from '@/platform/orientation';

import { Camera } from './Camera';
import { BottomBarMediaConfirm, CameraScreenBottomBar } from './CameraScreenBottomBar';
import { type CaptureStore, createCaptureStore } from './createCaptureStore';
import { ImageFilterSlider } from './ImageFilterSlider';
import { MediaPreviewFullScreen } from './MediaPreviewFullScreen';
import { PermissionsCheck } from './PermissionsCheck';

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  camera: { flex: 1, borderRadius: 20, overflow: 'hidden' },
  review: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  // Level with the button that closes the screen.
  download: { position: 'absolute', right: 10, height: ICON_SIZES.huge, justifyContent: 'center' },
});

/** Takes photos and clips, and hands over the one that the member likes. */
const CameraScreen = observer(function CameraScreen({
  navigation,
  route,
}: RouteScreenProps<'Capture'>) {
  // Built from the params of the first render; later changes of the params do not reach it.
  const [store] = useState(() => createCaptureStore(route.params));
  const isFocused = useIsFocused();
  const { media } = store;
  useUprightReview(Boolean(media));
  useDarkNavigationBar();

  // The button that closes the screen and the back button of the device share this, so both leave
  // a review first. The `true` tells the device's back handling that the press is dealt with;
  // otherwise the screen could be left as well.
  const goBack = useCallback(() => {
    if (store.media) store.retake();
    else navigation.goBack();
    return true;
  }, [store, navigation]);
  useFocusEffect(useCallback(() => onBackPress(goBack), [goBack]));
  const close = useSingleTap(goBack);
  const pick = useSingleTap(() => store.pickFromGallery());
  // Back from the composer, whose screen has covered this one until now.
  useFocusEffect(
    useCallback(() => {
      // The media that was handed over belongs to the post by now, so the member returns to a live
      // camera and not to the old review. On the first focus nothing is handed over yet, and
      // nothing happens.
      if (store.isHandedOver) store.retake();
    }, [store]),
  );

  // The camera stays mounted under the review and merely rests, so a retake need not build it
  // anew. The `key` gives each picture a fresh slider; without it the filter position of the last
  // photo would carry over to the next. Without `onForceVideo` a long press on the shutter does
  // nothing, which is how a screen for photos alone keeps clips out.
  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar backgroundColor="black" barStyle="light-content" />}
      <PermissionsCheck>
        <View style={styles.camera}>
          <Camera
            disabled={Boolean(media)}
            mode={store.mode}
            onForceVideo={store.canRecord ? () => store.showVideo() : undefined}
            onMedia={(captured) => store.onMedia(captured)}
            onPressGallery={pick}
            onRecording={(isRecording) => store.setRecording(isRecording)}
          />
          {media && (
            <View style={styles.review}>
              {isVideo(media) ? (
                <MediaPreviewFullScreen mediaToConfirm={media} />
              ) : (
                <>
                  <ImageFilterSlider
                    key={media.uri}
                    image={media}
                    onFilterChange={(title) => store.setFilter(title)}
                    onTurn={(isTurning) => store.setTurning(isTurning)}
                  />
                  <DownloadIconButton store={store} />
                </>
              )}
            </View>
          )}
        </View>
        {media ? <BottomBarMediaConfirm store={store} /> : <CameraScreenBottomBar store={store} />}
        <FloatingBackButton icon="close" light onPress={close} shadow size="huge" />
      </PermissionsCheck>
    </View>
  );
});

export default CameraScreen;

const DownloadIconButton = observer(function DownloadIconButton({
  store,
}: {
  store: CaptureStore;
}) {
  const { top } = useSafeAreaInsets();
  // Where the device reports no inset at the top, the button still keeps 5 points of distance.
  return (
    <View style={[styles.download, { top: top || 5 }]}>
      {store.downloading ? (
        <ActivityIndicator color="white" size="large" />
      ) : (
        <IconButton
          accessibilityLabel={serviceLocator.i18n.t('downloadGallery')}
          light
          name="download"
          onPress={() => store.download()}
          shadow
          size="large"
        />
      )}
    </View>
  );
});

/** On Android the camera turns with the device, and nothing else does. */
function useUprightReview(isReviewing: boolean): void {
  useFocusEffect(
    useCallback(() => {
      if (Platform.OS !== 'android') return undefined;
      // The camera may turn freely, a review stays upright. Whenever the review begins or ends,
      // the cleanup locks first and the effect then decides anew; on losing focus only the lock
      // remains, so the next screen is upright.
      void (isReviewing ? Orientation.lockPortrait() : Orientation.unlock());
      return () => void Orientation.lockPortrait();
    }, [isReviewing]),
  );
}

function useDarkNavigationBar(): void {
  useFocusEffect(
    useCallback(() => {
      setNavigationBarStyle('dark');
      // Read on gaining focus. Theme 0 gets the light bar back on leaving, any other the dark one.
      const { theme } = serviceLocator.styles;
      return () => setNavigationBarStyle(theme === 0 ? 'light' : 'dark');
    }, []),
  );
}
