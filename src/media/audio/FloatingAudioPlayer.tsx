import { observer } from 'mobx-react-lite';
import { lazy } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';

const CompactAudioPlayer = lazy(() => import('./CompactAudioPlayer'));

/** The small player at the foot of the screen, as long as there is something to play. */
const FloatingAudioPlayer = observer(function FloatingAudioPlayer() {
  const { activeTrack } = serviceLocator.resolve('audioPlayer').player;
  return activeTrack ? <CompactAudioPlayer track={activeTrack} /> : null;
});

export default FloatingAudioPlayer;
