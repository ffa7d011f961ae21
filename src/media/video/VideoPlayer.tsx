import { NavigationContext } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type Ref, useContext, useEffect, useImperativeHandle, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import type { VideoSource } from '@/platform/VideoView';

import {
  createVelmsVideoStore,
  type VelmsVideoStore,
  type VideoStoreOptions,
} from './createVelmsVideoStore';
import ErrorOverlay from './Error';
import { getVideoThumb } from './getVideoThumb';
import { NativeVideoView } from './NativeVideoView';
import { Transcoding } from './Transcoding';
import { VideoOverlay } from './VideoOverlay';

/** In milliseconds. Whoever scrolls past a video sooner has no use for it, and does not pay for its data. */
const PRELOAD_DELAY = 500;

const styles = StyleSheet.create({
  player: { flex: 1, alignSelf: 'stretch' },
  picture: { flex: 1, backgroundColor: 'black', overflow: 'hidden' },
});

export interface VideoPlayerProps extends VideoStoreOptions {
  /** The post whose video plays. */
  entity?: ActivityModel;
  /** A video that belongs to no post. */
  video?: VideoSource;
  /** Shows no controls at all. */
  hideOverlay?: boolean;
  /** Loads the whole poster although the data saver is on. */
  ignoreDataSaver?: boolean;
  resizeMode?: 'contain' | 'cover';
  containerStyle?: StyleProp<ViewStyle>;
  /** The first picture can be shown. */
  onReadyForDisplay?: () => void;
  /** Gets what plays and pauses the video. */
  ref?: Ref<VelmsVideoStore>;
}

/** A video with its controls. It fills the space it is given. */
export const VideoPlayer = observer(function VideoPlayer({
  entity,
  video,
  hideOverlay,
  ignoreDataSaver,
  resizeMode,
  containerStyle,
  onReadyForDisplay,
  ref,
  ...options
}: VideoPlayerProps) {
  const [store] = useState(() => createVelmsVideoStore(options));
  const navigation = useContext(NavigationContext);

  useImperativeHandle(ref, () => store, [store]);
  useEffect(() => {
    store.clear();
    let preload: ReturnType<typeof setTimeout>;
    if (entity) {
      store.setEntity(entity);
      preload = setTimeout(() => void store.preload(), PRELOAD_DELAY);
    } else {
      store.setVideo(video);
    }
    return () => {
      clearTimeout(preload);
      store.unregister();
    };
  }, [store, entity, video]);
  useEffect(() => navigation?.addListener('blur', () => store.pause()), [navigation, store]);
  useEffect(() => navigation?.addListener('focus', store.catchUp), [navigation, store]);
  // Whatever is still on its way is not to start a player that is gone.
  useEffect(() => store.clear, [store]);

  const savesData = !ignoreDataSaver && serviceLocator.resolve('settings').dataSaverEnabled;
  // Where a tap would open nothing, it is for what lies below, unless it is on "Try again".
  const takesTaps = !hideOverlay || options.onOverlayPress;
  const pointerEvents = takesTaps ? 'auto' : store.error ? 'box-none' : 'none';
  return (
    <Pressable
      accessible={false}
      onPress={store.openControlOverlay}
      pointerEvents={pointerEvents}
      style={[styles.player, containerStyle]}
    >
      <View pointerEvents={pointerEvents} style={styles.picture}>
        {store.error ? (
          <ErrorOverlay store={store} />
        ) : (
          <>
            <NativeVideoView
              onReadyForDisplay={onReadyForDisplay}
              posterSource={getVideoThumb(entity, savesData)}
              resizeMode={resizeMode}
              store={store}
            />
            {store.transcoding && <Transcoding />}
            <VideoOverlay entity={entity} hideOverlay={hideOverlay} store={store} />
          </>
        )}
      </View>
    </Pressable>
  );
});
