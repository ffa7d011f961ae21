import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { IconButtonNext } from '@/kit/icons/IconButtonNext';

import { PlayPauseButton } from './PlayPauseButton';

/** How far a tap jumps, in seconds. */
const JUMP = 10;

/** Back a little, play or pause, on a little. */
export const PlaybackControls = observer(function PlaybackControls() {
  const { player } = serviceLocator.resolve('audioPlayer');
  const jump = (offset: number) => () => {
    player.seekBy(offset);
    player.play();
  };
  return (
    <>
      <IconButtonNext
        accessibilityLabel="Back 10 seconds"
        name="replay-10"
        onPress={jump(-JUMP)}
        scale
        size={32}
      />
      <PlayPauseButton isPlaying={player.isPlaying} onPress={player.toggle} size={64} />
      <IconButtonNext
        accessibilityLabel="Forward 10 seconds"
        name="forward-10"
        onPress={jump(JUMP)}
        scale
        size={32}
      />
    </>
  );
});
