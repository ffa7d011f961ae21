/*
 * Shows one entry of the play queue with buttons to remove, download and play it. The shared
 * player holds the state: the row compares its own index with the active one, and renders again
 * when that or the playing state changes.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';

import { AudioTrackComp } from './AudioTrackComp';
import { DownloadTrackButton } from './DownloadTrackButton';
import { PlayPauseButton } from './PlayPauseButton';
import type { Track } from './TrackPlayer';

interface AudioQueueItemProps {
  track: Track;
  /** Its place in the queue. */
  trackIndex: number;
}

export const AudioQueueItem = observer(function AudioQueueItem({
  track,
  trackIndex,
}: AudioQueueItemProps) {
  const service = serviceLocator.resolve('audioPlayer');
  const { player } = service;
  // Compared by place and not by id, so that of a track queued twice only one row shows as
  // playing.
  const isActive = trackIndex === player.activeIndex;

  const togglePlaying = () => {
    if (isActive) return player.toggle();
    // skip gets the stored position, so a track left at 12 seconds goes on there. The active track
    // is toggled instead and keeps its current position.
    player.skip(trackIndex, service.getTrackProgress(track));
    player.play();
  };
  return (
    <AudioTrackComp
      rightButtons={
        <>
          <IconButtonNext
            accessibilityLabel="Remove from queue"
            name="playlist-remove"
            onPress={() => player.remove(trackIndex)}
            size={32}
          />
          <DownloadTrackButton track={track} />
          <PlayPauseButton
            isPlaying={isActive && player.isPlaying}
            onPress={togglePlaying}
            size={32}
          />
        </>
      }
      track={track}
    />
  );
});
