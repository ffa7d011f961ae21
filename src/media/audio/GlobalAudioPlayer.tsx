import { observer } from 'mobx-react-lite';
import { Dimensions, StyleSheet, useWindowDimensions } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { PressableScale } from '@/kit/buttons/PressableScale';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import { IconNext } from '@/kit/icons/IconNext';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { pushBottomSheet } from '@/kit/sheets/pushBottomSheet';
import { B3 } from '@/kit/typography/texts';

import { PlaybackControls } from './PlaybackControls';
import { PlaybackSpeedPicker } from './PlaybackSpeedPicker';
import { TrackArtwork } from './TrackArtwork';
import { TrackProgress } from './TrackProgress';
import { TrackText } from './TrackText';

const styles = StyleSheet.create({
  // As wide as the stop button at the other end, whatever the rate.
  speed: { width: 44, minHeight: 44, marginHorizontal: -4, alignItems: 'center' },
});

/** A lower window has no room for the artwork. */
const LOW_WINDOW = 500;

const pickSpeed = () =>
  pushBottomSheet({
    title: 'Speed',
    component: (sheet) => <PlaybackSpeedPicker onSelected={sheet.close} />,
    safe: true,
    maxDynamicContentSize: 0.8 * Dimensions.get('window').height,
  });

/** The active track with everything that can be done with it. */
export const GlobalAudioPlayer = observer(function GlobalAudioPlayer() {
  const { height } = useWindowDimensions();
  const { activeTrack, rate, reset } = serviceLocator.resolve('audioPlayer').player;
  if (!activeTrack) return null;
  const isUsualRate = rate === 1;
  return (
    <Column horizontal="L" bottom="M">
      {height > LOW_WINDOW && (
        <Row align="centerBoth" bottom="M">
          <TrackArtwork size={Math.floor(height / 3)} track={activeTrack} />
        </Row>
      )}
      <TrackText numberOfLines={3} track={activeTrack} />
      <Column vertical="XS">
        <TrackProgress thickness={6} />
      </Column>
      <Row align="centerBetween">
        <PressableScale
          accessibilityLabel={`Speed ${rate}x`}
          innerStyle={styles.speed}
          onPress={pickSpeed}
        >
          <IconNext color={isUsualRate ? undefined : 'Link'} name="speed" size={24} />
          <B3 color={isUsualRate ? 'primary' : 'link'}>{`${rate}x`}</B3>
        </PressableScale>
        <PlaybackControls />
        <IconButtonNext
          accessibilityLabel="Stop"
          name="stop-circle"
          onPress={reset}
          scale
          size={32}
        />
      </Row>
    </Column>
  );
});
