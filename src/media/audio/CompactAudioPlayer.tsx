/*
 * Shows the given track as a strip with artwork, title, playback controls and progress. Pressing
 * the artwork or title opens the full player with the queue in a bottom sheet, while the controls
 * lie outside that pressable area and work on their own. The track comes in as a prop; controls
 * and progress are given none.
 */
import { observer } from 'mobx-react-lite';
import { Dimensions, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { Glyph } from '@/kit/icons/Glyph';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';

import { FullscreenAudioPlayer } from './FullscreenAudioPlayer';
import { PlaybackControls } from './PlaybackControls';
import { TrackArtwork } from './TrackArtwork';
import type { Track } from './TrackPlayer';
import { TrackProgress } from './TrackProgress';
import { TrackText } from './TrackText';

/**
 * The queue glyph is laid over the artwork and hangs 6 points below its lower edge, as a hint that
 * pressing there opens the queue.
 */
const styles = themedStyleSheet({
  strip: [
    'bgPrimaryBackgroundHighlight',
    'bcolorPrimaryBorder',
    { borderTopWidth: 1, paddingHorizontal: 12 },
  ],
  track: ['rowJustifyStart', 'alignCenter', 'flexContainer', { gap: 8 }],
  queue: [{ position: 'absolute', left: 0, right: 0, bottom: -6, alignItems: 'center' }],
  controls: [{ width: 146, justifyContent: 'space-between', marginLeft: 8 }],
});

/**
 * The window is measured at each opening, so a rotation since the last one is taken into account.
 * At a height of 800 the sheet's content may grow to 720.
 */
const openQueue = () =>
  pushBottomSheet({
    accessibilityLabel: 'Queue',
    component: (sheet) => <FullscreenAudioPlayer sheet={sheet} />,
    safe: true,
    maxDynamicContentSize: 0.9 * Dimensions.get('window').height,
  });

const CompactAudioPlayer = observer(function CompactAudioPlayer({ track }: { track: Track }) {
  // The inset becomes padding inside the strip, so its background reaches the screen's lower edge
  // while the content stays above the system's gesture area.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.strip, { paddingBottom: bottom }]}>
      <Row align="centerBetween">
        <Pressable
          accessibilityHint="Opens the queue"
          accessibilityRole="button"
          onPress={useSingleTap(openQueue)}
          style={styles.track}
        >
          <View>
            <TrackArtwork size={46} track={track} />
            <View style={styles.queue}>
              <Glyph color="white" name="playlist-play" shadow size={24} />
            </View>
          </View>
          <TrackText numberOfLines={2} track={track} />
        </Pressable>
        <Row align="centerBoth" containerStyle={styles.controls}>
          <PlaybackControls />
        </Row>
      </Row>
      <TrackProgress />
    </View>
  );
});

export default CompactAudioPlayer;
