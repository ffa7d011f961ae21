/*
 * Lays out a track as a list row: artwork, title text with a line of facts below, and at the right
 * whatever buttons the caller passes. It knows nothing of playback, which is left to those
 * buttons.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B3 } from '@/kit/typography/texts';

import { formatDuration } from './formatDuration';
import { TrackArtwork } from './TrackArtwork';
import type { Track } from './TrackPlayer';
import { TrackText } from './TrackText';

const styles = themedStyleSheet({
  row: ['rowJustifyStart', 'alignCenter', { paddingHorizontal: 16, paddingVertical: 8, gap: 12 }],
  text: ['flexContainer'],
  buttons: [{ gap: 8 }],
});

interface AudioTrackCompProps {
  track: Track;
  /** Stands at the right end. */
  rightButtons: ReactNode;
}

/** A track as a row of a list. */
export function AudioTrackComp({ track, rightButtons }: AudioTrackCompProps) {
  const { date, duration = 0 } = track;
  // The duration is kept in seconds and formatted from milliseconds, so 36 is passed as 36000. A
  // track without a date leaves an empty entry, which is filtered out below so that no separator
  // stands alone. fromNow needs dayjs's relativeTime plugin to be registered beforehand.
  const facts = [date && dayjs(date).fromNow(), formatDuration(duration * 1000, true)];
  return (
    <View style={styles.row}>
      <TrackArtwork size={48} track={track} />
      <View style={styles.text}>
        <TrackText numberOfLines={1} track={track} />
        <B3 color="secondary" numberOfLines={1}>
          {facts.filter(Boolean).join(' · ')}
        </B3>
      </View>
      <Row align="centerBoth" containerStyle={styles.buttons}>
        {rightButtons}
      </Row>
    </View>
  );
}
