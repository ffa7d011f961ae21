import Slider from '@react-native-community/slider';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { MText } from '@/kit/typography/MText';

import { useWhileInUse } from '../useWhileInUse';
import type { VelmsVideoStore } from './createVelmsVideoStore';

const styles = StyleSheet.create({
  row: { flex: 1, height: 18, flexDirection: 'row', alignItems: 'center' },
  slider: { flex: 1 },
  // Digits of one width keep the slider from trembling.
  text: { color: 'white', fontSize: 12, fontVariant: ['tabular-nums'], paddingHorizontal: 8 },
});

/** Where the video is, and the way to another place in it. Draws itself ten times a second. */
export const VideoProgressBar = observer(function VideoProgressBar({
  store,
}: {
  store: VelmsVideoStore;
}) {
  const color = serviceLocator.styles.getColor('Link');
  const [time, seconds] = useWhileInUse(() => [store.shownTime, store.currentSeekSeconds] as const);
  return (
    <View style={styles.row}>
      <Slider
        accessibilityLabel="Position"
        aria-valuemax={Math.round(store.duration)}
        aria-valuenow={Math.round(time)}
        maximumValue={store.duration}
        minimumTrackTintColor={color}
        onSlidingComplete={store.onProgressChanged}
        onValueChange={store.changeSeek}
        style={styles.slider}
        // With a mouse it would lose the drag to the player, which a click before has given the focus.
        tabIndex={-1}
        tapToSeek
        thumbTintColor={color}
        value={time}
      />
      <MText style={styles.text}>{`${seconds} / ${store.durationSeconds}`}</MText>
    </View>
  );
});
