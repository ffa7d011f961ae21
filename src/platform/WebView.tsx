import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView as SystemWebView } from 'react-native-webview';

import { onBackPress } from './backButton';
import { useLastingPage } from './useLastingPage';

/** An iPhone also asks for the frames that a page writes itself, as those do that tell people from machines. */
const ORIGINS = ['http://*', 'https://*', 'about:*'];

export interface WebViewProps {
  url: string;
  /** Go with the request for the address above, and with no other. */
  headers?: Record<string, string>;
  /** Told of each page twice: when it begins to load, and when it is there. */
  onNavigation?: (url: string) => void;
  /** Told of each page once it is there; of one without its address if a browser keeps that back. */
  onLoad?: (url: string) => void;
  /** The page could not be loaded. */
  onError?: () => void;
  /** Asked before a page loads. */
  mayLoad?: (url: string) => boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * A page of the web among the app's own views. It shares its cookies with the app's requests. The back button, or a
 * swipe from the edge of an iPhone, leads to the page before, as in a browser, and then to the screen before.
 */
export function WebView({
  url,
  headers,
  onNavigation,
  onLoad,
  onError,
  mayLoad,
  style,
}: WebViewProps) {
  // The same page under another object would load again.
  const source = useMemo(() => ({ uri: url, headers }), [url, headers]);
  const view = useRef<SystemWebView>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  useFocusEffect(
    useCallback(() => {
      if (!canGoBack) return undefined;
      return onBackPress(() => {
        view.current?.goBack();
        return true;
      });
    }, [canGoBack]),
  );
  const [key, lasting] = useLastingPage();
  return (
    <SystemWebView
      key={key}
      {...lasting}
      ref={view}
      allowsBackForwardNavigationGestures
      allowsInlineMediaPlayback
      domStorageEnabled
      mixedContentMode="compatibility"
      onError={onError}
      onLoad={({ nativeEvent }) => onLoad?.(nativeEvent.url)}
      onNavigationStateChange={(event) => {
        setCanGoBack(event.canGoBack);
        onNavigation?.(event.url);
      }}
      onShouldStartLoadWithRequest={(request) => mayLoad?.(request.url) ?? true}
      originWhitelist={ORIGINS}
      sharedCookiesEnabled
      source={source}
      style={style}
    />
  );
}
