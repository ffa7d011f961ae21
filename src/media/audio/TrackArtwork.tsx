import { type ImageStyle, StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import SmartImage from '@/kit/media/SmartImage';

import type { Track } from './TrackPlayer';

const { picture } = StyleSheet.create<{ picture: ImageStyle }>({
  picture: { aspectRatio: 1, borderRadius: 8, overflow: 'hidden', backgroundColor: '#333' },
});

interface TrackArtworkProps {
  track: Track;
  /** Of each side, in points. */
  size: number;
}

export function TrackArtwork({ track: { id, artwork }, size }: TrackArtworkProps) {
  return (
    <SmartImage
      contentFit="cover"
      recyclingKey={id}
      source={artwork ? serviceLocator.api.mediaSource(artwork) : undefined}
      style={[picture, { width: size }]}
      withoutDownloadButton
    />
  );
}
