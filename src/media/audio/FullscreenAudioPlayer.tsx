import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteSheetControls } from '@/kit/sheets/pushBottomSheet';

import { AudioQueueItem } from './AudioQueueItem';
import { GlobalAudioPlayer } from './GlobalAudioPlayer';

/** What stands in the sheet of the player: the active track, and below it the queue. */
export const FullscreenAudioPlayer = observer(function FullscreenAudioPlayer({
  sheet,
}: {
  sheet: Pick<RouteSheetControls, 'close'>;
}) {
  const { player } = serviceLocator.resolve('audioPlayer');
  const isEmpty = player.queue.length === 0;
  useEffect(() => {
    if (isEmpty) void sheet.close();
  }, [isEmpty, sheet]);

  return (
    <>
      <GlobalAudioPlayer />
      {player.queue.map((track, index) => (
        // The same track may stand in the queue twice.
        <AudioQueueItem key={`${track.id} ${index}`} track={track} trackIndex={index} />
      ))}
    </>
  );
});
