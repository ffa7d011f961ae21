import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';

import type { Track } from './TrackPlayer';

const SWING = { duration: 150, easing: Easing.bezier(0.25, -0.5, 0.25, 1) };

/** Brings the file of a track to the device, or removes it from there. */
export const DownloadTrackButton = observer(function DownloadTrackButton({
  track,
}: {
  track: Track;
}) {
  const service = serviceLocator.resolve('audioPlayer');
  const isDownloaded = Boolean(service.downloadedTracks[track.id]);
  const isDownloading = service.isDownloading(track);
  const wobble = useWobble(isDownloading);

  // On a fast line the second of two quick taps would delete what the first has brought.
  const toggle = useSingleTap(
    () => (isDownloaded ? service.deleteTrack(track) : service.downloadTrack(track)),
    track.id,
  );
  const icon = isDownloading
    ? 'downloading'
    : isDownloaded
      ? 'offline-pin'
      : 'download-for-offline';
  return (
    <Animated.View style={wobble}>
      <IconButtonNext
        accessibilityLabel={isDownloaded ? 'Remove download' : 'Download'}
        color={isDownloaded ? 'Done' : 'SecondaryText'}
        name={icon}
        onPress={toggle}
        size={32}
      />
    </Animated.View>
  );
});

/** Turns a little to and fro for as long as something is under way. */
function useWobble(isActive: boolean) {
  const angle = useSharedValue(0);
  useEffect(() => {
    if (!isActive) return;
    angle.value = withRepeat(withSequence(withTiming(-10, SWING), withTiming(10, SWING)), -1);
    return () => {
      cancelAnimation(angle);
      angle.value = 0;
    };
  }, [isActive, angle]);
  return useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));
}
