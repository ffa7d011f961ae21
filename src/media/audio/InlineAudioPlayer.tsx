import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import SmartImage from '@/kit/media/SmartImage';
import { MText } from '@/kit/typography/MText';
import type { ActivityModel } from '@/models/entities/ActivityModel';

import { formatDuration } from './formatDuration';
import { PlayPauseButton } from './PlayPauseButton';

const styles = themedStyleSheet({
  card: ['padding4x'],
  box: [
    'rowJustifyStart',
    'bcolorPrimaryBorder',
    { borderWidth: 1, borderRadius: 8, overflow: 'hidden', padding: 8, gap: 12 },
  ],
  cover: [
    { width: 128, height: 128, borderRadius: 8, overflow: 'hidden', backgroundColor: '#333' },
  ],
  content: ['flexContainer', { justifyContent: 'space-between' }],
  small: ['fontXS', 'colorSecondaryText'],
  title: ['fontM', 'bold', 'colorPrimaryText'],
});

/** The sound of a post. It plays on in the app's player when the post is scrolled away. */
const InlineAudioPlayer = observer(function InlineAudioPlayer({
  entity,
}: {
  entity: ActivityModel;
}) {
  const service = serviceLocator.resolve('audioPlayer');
  const { player } = service;
  const track = service.buildRemoteTrack(entity);
  const { duration = 0 } = track;
  const queue = useSingleTap(() => {
    player.add(track, service.getTrackProgress(track));
    showNotification('Added to queue');
  }, track.id);
  return (
    <View style={styles.card}>
      <View style={styles.box}>
        <SmartImage
          contentFit="cover"
          recyclingKey={entity.urn}
          source={track.artwork ? serviceLocator.api.mediaSource(track.artwork) : undefined}
          style={styles.cover}
        />
        <View style={styles.content}>
          <View>
            <MText style={styles.small}>{track.artist}</MText>
            <MText numberOfLines={3} style={styles.title}>
              {track.title}
            </MText>
          </View>
          <Row align="centerBetween">
            <Row align="centerBoth">
              <PlayPauseButton
                isPlaying={player.isPlaying && player.activeTrack?.id === track.id}
                onPress={() => service.toggleTrack(track)}
                size={48}
                testID="play-track"
              />
              <MText style={styles.small}>{`${formatDuration(duration * 1000, true)} `}</MText>
            </Row>
            <IconButtonNext
              accessibilityLabel="Add to queue"
              color="PrimaryText"
              name="playlist-add"
              onPress={queue}
              scale
              size="small"
              testID="queue-track"
            />
          </Row>
        </View>
      </View>
    </View>
  );
});

export default InlineAudioPlayer;
