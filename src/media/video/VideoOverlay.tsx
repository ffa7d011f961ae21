/*
 * Lays the controls over the picture and hands each press to the store, which also says whether
 * they are open. There are three outcomes: nothing, a lone sound button in the corner, or a layer
 * with the play button and, once the video has loaded, perhaps the bar. The components are
 * observers, so a change in the store redraws them.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';

import { useSingleTap } from '@/kit/buttons/useSingleTap';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { useScreenReader } from '@/platform/useScreenReader';

import { ControlButton } from './ControlButton';
import type { VelmsVideoStore } from './createVelmsVideoStore';
import { PlayButton } from './PlayButton';
import { VideoProgressBar } from './VideoProgressBar';

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  floating: { position: 'absolute', right: 12, bottom: 8, opacity: 0.8 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 4,
    paddingHorizontal: 12,
    backgroundColor: 'rgba(48,48,48,0.7)',
  },
});

export interface VideoOverlayProps {
  store: VelmsVideoStore;
  entity?: ActivityModel;
  /** Shows no controls at all. */
  hideOverlay?: boolean;
}

/** The controls of a video: all of them while it is paused or after a tap, else that of the sound. */
export const VideoOverlay = observer(function VideoOverlay({
  store,
  entity,
  hideOverlay,
}: VideoOverlayProps) {
  const { paused } = store;
  const open = useSingleTap(store.openControlOverlay);
  // Who does not see the picture cannot tap it for the controls.
  const hasScreenReader = useScreenReader();
  // Stays below the hooks, which have to run in the same order at each render.
  if (hideOverlay) return null;

  // A pause by itself opens the controls only for the video of a post. A paused stream, which
  // `RecordPlayer` shows without an entity, stays bare until it is tapped. `forceHideOverlay`
  // outweighs all three reasons, even the screen reader.
  const isWanted = store.showOverlay || hasScreenReader || (paused && Boolean(entity));
  const isOpen = isWanted && !store.forceHideOverlay;
  if (!isOpen) return paused ? null : <VolumeButton isFloating store={store} />;
  // The layer is not accessible itself, so that screen readers reach the buttons inside it. A live
  // stream reports a duration of 0 and gets the bar without the progress.
  return (
    <Pressable accessible={false} onPress={open} style={styles.layer}>
      <PlayButton onPress={() => (paused ? store.resume() : store.pause())} paused={paused} />
      {store.loaded && store.showFullControls && (
        <View style={styles.bar}>
          <ControlButton icon="expand" label="Full screen" onPress={store.toggleFullScreen} />
          {store.duration > 0 && <VideoProgressBar store={store} />}
          <VolumeButton store={store} />
        </View>
      )}
    </Pressable>
  );
});

const VolumeButton = observer(function VolumeButton({
  store,
  isFloating,
}: {
  store: VelmsVideoStore;
  isFloating?: boolean;
}) {
  // The icon shows how things are, the label what a press will do: at volume 0 the muted icon is
  // labelled "Turn sound on".
  const isMuted = store.volume === 0;
  return (
    <ControlButton
      icon={isMuted ? 'volume-mute' : 'volume-high'}
      label={isMuted ? 'Turn sound on' : 'Turn sound off'}
      onPress={store.toggleVolume}
      style={isFloating && styles.floating}
    />
  );
});
