import Slider from '@react-native-community/slider';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Row } from '@/kit/layout/Row';
import { B3 } from '@/kit/typography/texts';

import { useWhileInUse } from '../useWhileInUse';
import { formatDuration } from './formatDuration';

const styles = StyleSheet.create({
  slider: { flex: 1, justifyContent: 'center', marginHorizontal: 8 },
  track: { position: 'absolute', width: '100%', flexDirection: 'row', overflow: 'hidden' },
  // The thumb stops short of the ends by half its width.
  part: { flexBasis: 12 },
  // Higher than the thumb, for fingers.
  thumb: { height: 28 },
  // Digits of one width keep the slider from trembling.
  time: { fontVariant: ['tabular-nums'] },
});

interface TrackProgressProps {
  /** Of the line that the thumb moves on. */
  thickness?: number;
}

/** Where the active track is, and the way to another place in it. Nothing else is drawn as often. */
export const TrackProgress = observer(function TrackProgress({
  thickness = 4,
}: TrackProgressProps) {
  const { player } = serviceLocator.resolve('audioPlayer');
  const [dragged, drag] = useState<number>();
  const heardTo = useWhileInUse(() => player.position);
  const position = dragged ?? heardTo;
  const heard = player.duration ? Math.min(position / player.duration, 1) : 0;
  const color = serviceLocator.styles.getColor('Link');
  const restColor = serviceLocator.styles.getColor('TertiaryText');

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
      <View style={styles.slider}>
        {/* No phone lets a slider's own track be that thick. */}
        <View style={[styles.track, { height: thickness, borderRadius: thickness / 2 }]}>
          <View style={[styles.part, { flexGrow: heard, backgroundColor: color }]} />
          <View style={[styles.part, { flexGrow: 1 - heard, backgroundColor: restColor }]} />
        </View>
        <Slider
          accessibilityLabel="Position"
          aria-valuemax={Math.round(player.duration)}
          aria-valuenow={Math.round(position)}
          maximumTrackTintColor="transparent"
          maximumValue={player.duration}
          minimumTrackTintColor="transparent"
          onSlidingComplete={goOn}
          onValueChange={drag}
          style={styles.thumb}
          tapToSeek
          thumbTintColor={color}
          value={position}
        />
      </View>
      <B3 color="secondary" style={styles.time}>
        {formatDuration(player.duration * 1000)}
      </B3>
    </Row>
  );
});
