/*
 * Finds out step by step what can stand in a stream's box. An address that can be played goes to
 * `RecordPlayer`; a stream off the air leads to a lookup of its recording, which, once ready, is
 * looked up in turn under its own playback id. `enabled` goes along at each step, to stop the
 * lookups as well as to pause the player. Until an answer comes, an empty box of the same shape
 * keeps the place.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { Glyph } from '@/kit/icons/Glyph';
import { B2, H2 } from '@/kit/typography/texts';

import { playerStyle } from './playerStyle';
import { RecordPlayer } from './RecordPlayer';
import { usePlayback } from './usePlayback';
import { useRecordedVideo } from './useRecordedVideo';

export interface StreamPlayerProps {
  /** Of the stream, with the streaming service. */
  id: string;
  /** On the screen now. */
  enabled: boolean;
  testID?: string;
}

/** A live stream while it is on the air, else its recording. Starts by itself once there is something. */
export const StreamPlayer = observer(function StreamPlayer({
  id,
  enabled,
  testID,
}: StreamPlayerProps) {
  const playback = usePlayback(id, enabled);
  // Has to come before the check of the address: a stream that is off the air may still be given
  // one.
  if (playback?.isOffline) return <OfflineFallback enabled={enabled} id={id} />;
  if (!playback?.url) return <Waiting />;
  return <RecordPlayer enabled={enabled} source={playback.url} testID={testID} />;
});

function OfflineFallback({ id, enabled }: StreamPlayerProps) {
  // This lookup has no interval of its own. That the stream has begun is noticed by `usePlayback`
  // in `StreamPlayer`, which asks every 20 seconds while enabled.
  const { data: recording } = useRecordedVideo(id, enabled);
  if (!recording) return <Waiting />;
  if (recording.status === 'ready') {
    return <Recording enabled={enabled} id={recording.playbackId} />;
  }
  return (
    <View style={playerStyle.box16to9} testID="offlineMessage">
      <Glyph color="white" name="play-arrow" size={53} />
      <H2 color="white">Stream is offline</H2>
      <B2 align="center" color="white" horizontal="L">
        Playback will start automatically once the stream has started
      </B2>
    </View>
  );
}

const Recording = observer(function Recording({ id, enabled }: StreamPlayerProps) {
  const playback = usePlayback(id, enabled);
  if (!playback?.url) return <Waiting />;
  return <RecordPlayer enabled={enabled} source={playback.url} />;
});

const Waiting = () => <View style={playerStyle.box16to9} testID="box16to9" />;
