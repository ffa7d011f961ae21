import { View } from 'react-native';

import { B2, B3 } from '@/kit/typography/texts';

import type { Track } from './TrackPlayer';

interface TrackTextProps {
  track: Track;
  /** Of the title at most. */
  numberOfLines: number;
}

/** Whose track it is, and what it is called. */
export function TrackText({ track: { artist, title }, numberOfLines }: TrackTextProps) {
  return (
    <View style={{ flexShrink: 1 }}>
      <B3 color="secondary" numberOfLines={1}>
        {artist || '...'}
      </B3>
      <B2 flat font="bold" numberOfLines={numberOfLines}>
        {title || '...'}
      </B2>
    </View>
  );
}
