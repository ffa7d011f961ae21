/*
 * Fills its parent with a player that starts by itself and fits the whole clip inside.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MediaObject } from '@/media/services/MediaObject';
import { VideoPlayer } from '@/media/video/VideoPlayer';

/** Plays a clip whole, whichever way round it was taken. */
export function MediaPreviewFullScreen({ mediaToConfirm }: { mediaToConfirm: MediaObject }) {
  const { uri } = mediaToConfirm;
  // Stays the same object until the uri changes, so a re-render hands the player no new video.
  const video = useMemo(() => ({ uri }), [uri]);
  return (
    <View style={StyleSheet.absoluteFill}>
      <VideoPlayer autoplay resizeMode="contain" video={video} />
    </View>
  );
}
