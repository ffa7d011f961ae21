import { FlashList, type ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';

import { AudioTrackComp } from './AudioTrackComp';
import { DownloadTrackButton } from './DownloadTrackButton';
import { PlayPauseButton } from './PlayPauseButton';
import type { Track } from './TrackPlayer';

/** The tracks that play without a network too. */
const DownloadedAudioScreen = observer(function DownloadedAudioScreen() {
  const { height } = useWindowDimensions();
  const tracks = Object.values(serviceLocator.resolve('audioPlayer').downloadedTracks);
  return (
    <Screen safe onlyTopEdge>
      <ScreenHeader back title={serviceLocator.i18n.t('moreScreen.downloadedAudio')} />
      <FlashList
        data={tracks}
        drawDistance={height}
        keyExtractor={({ id }) => id}
        renderItem={renderTrack}
      />
    </Screen>
  );
});

export default DownloadedAudioScreen;

const renderTrack: ListRenderItem<Track> = ({ item }) => <DownloadedTrack track={item} />;

const DownloadedTrack = observer(function DownloadedTrack({ track }: { track: Track }) {
  const service = serviceLocator.resolve('audioPlayer');
  const { player } = service;
  const queue = useSingleTap(() => player.add(track, service.getTrackProgress(track)), track.id);
  return (
    <AudioTrackComp
      rightButtons={
        <>
          <IconButtonNext
            accessibilityLabel="Add to queue"
            name="playlist-add"
            onPress={queue}
            size={32}
          />
          <DownloadTrackButton track={track} />
          <PlayPauseButton
            isPlaying={player.isPlaying && player.activeTrack?.id === track.id}
            onPress={() => service.toggleTrack(track)}
            size={32}
          />
        </>
      }
      track={track}
    />
  );
});
