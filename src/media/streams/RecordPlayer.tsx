import { useEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';

import type { VelmsVideoStore } from '../video/createVelmsVideoStore';
import { VideoPlayer } from '../video/VideoPlayer';
import { playerStyle } from './playerStyle';

export interface RecordPlayerProps {
  /** An address. */
  source: string;
  /** On the screen now: otherwise it is paused. */
  enabled?: boolean;
  testID?: string;
}

/** Plays a stream or what was recorded of it. It begins without sound. */
export function RecordPlayer({ source, enabled = true, testID }: RecordPlayerProps) {
  const store = useRef<VelmsVideoStore>(null);
  const video = useMemo(() => ({ uri: source }), [source]);
  useEffect(() => {
    if (enabled) void store.current?.play(false);
    else store.current?.pause();
  }, [enabled, video]);
  return (
    <View style={playerStyle.box16to9} testID={testID}>
      <VideoPlayer ref={store} showsErrors video={video} />
    </View>
  );
}
