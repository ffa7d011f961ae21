import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

const HEIGHT_REPORTER = `
  new ResizeObserver(() => {
    window.ReactNativeWebView.postMessage(String(Math.ceil(document.body.scrollHeight)));
  }).observe(document.body);
  true;
`;

export interface HtmlViewProps {
  /** A whole document. Its own scripts must not run: it has to say so itself. */
  html: string;
  onLinkPress: (url: string) => void;
}

/** A document as high as what it holds. */
export function HtmlView({ html, onLinkPress }: HtmlViewProps) {
  const [height, setHeight] = useState(1);
  return (
    <WebView
      allowsInlineMediaPlayback
      domStorageEnabled
      injectedJavaScript={HEIGHT_REPORTER}
      mixedContentMode="compatibility"
      onMessage={({ nativeEvent }) => setHeight(Number(nativeEvent.data) || height)}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (!isTopFrame || url === 'about:blank') return true;
        onLinkPress(url);
        return false;
      }}
      originWhitelist={['*']}
      scrollEnabled={false}
      source={{ html }}
      style={[styles.page, { height }]}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 0, backgroundColor: 'transparent' } });
