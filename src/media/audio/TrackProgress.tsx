import Slider from '@react-native-community/slider';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Row } from '@/kit/layout/Row';
import { B3 } from '@/kit/typography/texts';

import { formatDuration } from './formatDuration';

const styles = StyleSheet.create({
  slider: { flex: 1, height: 20, marginHorizontal: 8 },
  // Digits of one width keep the slider from trembling.
  time: { fontVariant: ['tabular-nums'] },
});

/** Where the active track is, and the way to another place in it. Nothing else is drawn as often. */
export const TrackProgress = observer(function TrackProgress() {
  const { player } = serviceLocator.resolve('audioPlayer');
  const [dragged, drag] = useState<number>();
  const position = dragged ?? player.position;
  const color = serviceLocator.styles.getColor('Link');

  const goOn = (chosen: number) => {
    drag(undefined);
    player.seekTo(chosen);
    player.play();
  };
  return (
    <Row align="centerBoth">
      <B3 color="secondary" style={styles.time}>
        {formatDuration(position * 1000)}
      </B3>
      <Slider
        accessibilityLabel="Position"
        maximumTrackTintColor={serviceLocator.styles.getColor('TertiaryText')}
        maximumValue={player.duration}
        minimumTrackTintColor={color}
        onSlidingComplete={goOn}
        onValueChange={drag}
        style={styles.slider}
        tapToSeek
        thumbTintColor={color}
        value={position}
      />
      <B3 color="secondary" style={styles.time}>
        {formatDuration(player.duration * 1000)}
      </B3>
    </Row>
  );
});
