/*
 * Draws the system's player for the store's video, under a poster until the first picture is
 * ready. The two are tied both ways: the store's `video` brings the player into being, `setPlayer`
 * hands that player to the store, and its events go to the store's callbacks. Without a video
 * there is no player, only the poster if one was given.
 */
import type { ImageSource } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { lazy, Suspense } from 'react';
import { StyleSheet } from 'react-native';

import { useRecycledState } from '@/kit/lists/useRecycledState';
import { Image } from '@/platform/Image';
import type { VelmsVideoStore } from './createVelmsVideoStore';

// Most visits to the app see no video.
const VideoView = lazy(async () => {
  // Runs when a video is first drawn, not when the app starts. `lazy` expects a default export, so
  // the named one is wrapped as such.
  const module = await import('@/platform/VideoView');
  return { default: module.VideoView };
});

export interface NativeVideoViewProps {
  store: VelmsVideoStore;
  /** Shows until the video's first picture does. */
  posterSource?: ImageSource;
  resizeMode?: 'contain' | 'cover';
  onReadyForDisplay?: () => void;
}

/** The picture of a video. The system's player exists only while the store has a video that it can play. */
export const NativeVideoView = observer(function NativeVideoView({
  store,
  posterSource,
  resizeMode = 'contain',
  onReadyForDisplay,
}: NativeVideoViewProps) {
  // The address serves as the player's key: another address makes a new player, the same one keeps
  // the player there is.
  const { video } = store;
  const [isReady, setReady] = useRecycledState(false, video);
  // The poster stands outside `Suspense`, so it shows even while the player's code is loading.
  // Coming last, it lies over the player.
  return (
    <>
      {video && (
        <Suspense>
          <VideoView
            key={video.uri}
            ref={store.setPlayer}
            contentFit={resizeMode}
            onEnd={store.onEnd}
            onError={store.onError}
            onFullscreenExit={store.onFullscreenExit}
            onLoad={store.onVideoLoad}
            onPlayingChange={store.onPlayingChange}
            onReadyForDisplay={() => {
              setReady(true);
              onReadyForDisplay?.();
            }}
            onStatus={store.updatePlaybackCallback}
            source={video}
            staysActiveInBackground={store.staysActiveInBackground}
          />
        </Suspense>
      )}
      {posterSource && !isReady && (
        <Image contentFit={resizeMode} source={posterSource} style={StyleSheet.absoluteFill} />
      )}
    </>
  );
});
