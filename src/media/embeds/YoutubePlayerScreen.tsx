/*
 * Shows the embedded player for the video in the route and steers it by a command held in state.
 * The command changes with the focus of the screen and, during focus, with the state of the app;
 * the player gets it as a JSON string.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { AppState, View } from 'react-native';

import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { path } from '@/network/rest/path';
import { EmbeddedPlayer } from '@/platform/EmbeddedPlayer';

const styles = themedStyleSheet({
  screen: ['flexContainer', 'bgPrimaryBackground', { justifyContent: 'center' }],
  player: [{ height: 300, backgroundColor: 'black' }],
});

const tell = (func: string) => JSON.stringify({ event: 'command', func, args: [] });
const PLAY = tell('playVideo');
const PAUSE = tell('pauseVideo');

/** Plays a video of YouTube inside the app, as long as the app is in front and nothing covers the screen. */
export default function YoutubePlayerScreen({ route }: RouteScreenProps<'YoutubePlayer'>) {
  const { videoId } = route.params;
  const [command, setCommand] = useState<string>();

  // Without an ID there is a message and no player, just the empty black box.
  useEffect(() => {
    if (!videoId) showNotification('No video ID provided');
  }, [videoId]);
  // The callback must stay the same between renders. A new one each time would run the cleanup and
  // the effect again, and each of them sets the command.
  useFocusEffect(
    useCallback(() => {
      // The first time it starts by itself.
      setCommand((last) => last && PLAY);
      const subscription = AppState.addEventListener('change', (state) =>
        setCommand(state === 'active' ? PLAY : PAUSE),
      );
      // Runs when the screen loses focus or goes away. With the subscription gone, a return of the
      // app to the front cannot undo the pause; the next focus finds a command set and turns it
      // into PLAY.
      return () => {
        subscription.remove();
        setCommand(PAUSE);
      };
    }, []),
  );

  return (
    <View style={styles.screen}>
      <View style={styles.player}>
        {Boolean(videoId) && (
          <EmbeddedPlayer
            command={command}
            url={`https://www.youtube.com/${path`embed/${videoId}`}?autoplay=1&enablejsapi=1&playsinline=1`}
          />
        )}
      </View>
    </View>
  );
}
