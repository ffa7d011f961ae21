import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { onBackPress } from './backButton';
import { useLastingPage } from './useLastingPage';

const FULL_SCREEN = 'full screen';

/** Some sites play only where a page holds their player. */
const createPage = (url: string) => `<!DOCTYPE html>
<html>
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1.0">
    <style>
      html, body, iframe { margin: 0; padding: 0; }
      html, body { height: 100%; overflow: hidden; }
      iframe { width: 100%; height: 100%; border: none; }
    </style>
    <script>
      document.addEventListener('fullscreenchange', () =>
        ReactNativeWebView.postMessage(document.fullscreenElement ? '${FULL_SCREEN}' : ''));
    </script>
  </head>
  <body>
    <iframe src="${url}" allow="autoplay; fullscreen" allowfullscreen></iframe>
  </body>
</html>`;

export interface EmbeddedPlayerProps {
  /** The address of another site's player, with nothing in it that a page would read as markup. */
  url: string;
  /** Goes to the player whenever it changes, in the site's own words. */
  command?: string;
}

/** The player of another site. It fills its parent, and starts at once. */
export function EmbeddedPlayer({ url, command }: EmbeddedPlayerProps) {
  const view = useRef<WebView>(null);
  useEffect(() => {
    if (!command) return;
    view.current?.injectJavaScript(
      `frames[0]?.postMessage(${JSON.stringify(command)}, ${JSON.stringify(new URL(url).origin)}); true;`,
    );
  }, [command, url]);
  const [isFullScreen, setFullScreen] = useState(false);
  useEffect(() => {
    if (!isFullScreen) return undefined;
    // Otherwise the screen below would close with the video.
    return onBackPress(() => {
      setFullScreen(false);
      view.current?.injectJavaScript('document.exitFullscreen(); true;');
      return true;
    });
  }, [isFullScreen]);
  const [key, lasting] = useLastingPage();
  return (
    <WebView
      key={key}
      {...lasting}
      ref={view}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      domStorageEnabled
      mediaPlaybackRequiresUserAction={false}
      mixedContentMode="compatibility"
      onMessage={({ nativeEvent }) => setFullScreen(nativeEvent.data === FULL_SCREEN)}
      originWhitelist={['*']}
      source={{ html: createPage(url), baseUrl: 'http://localhost' }}
      startInLoadingState
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
