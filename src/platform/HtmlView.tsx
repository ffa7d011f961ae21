import { type ReactElement, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

import { useForeignPage } from './foreignPage';
import { useLastingPage } from './useLastingPage';

/** Some sites play only in a page that has an address. */
const ADDRESS = 'http://localhost/';

export interface HtmlViewProps {
  /** A whole document. Its head begins with `PAGE_HEAD`. */
  html: string;
  onLinkPress: (url: string) => void;
  /** In the place of a page that could not be loaded. */
  error: ReactElement;
}

/** A document as high as what it holds. */
export function HtmlView({ html, onLinkPress, error }: HtmlViewProps) {
  const { height, onMessage } = useForeignPage(onLinkPress);
  // The same page under another object would load again.
  const source = useMemo(() => ({ html, baseUrl: ADDRESS }), [html]);
  const [key, lasting] = useLastingPage();
  return (
    <WebView
      key={key}
      {...lasting}
      allowsInlineMediaPlayback
      domStorageEnabled
      mixedContentMode="compatibility"
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      // Android asks for pages only and does not say so; iOS asks for what they embed, too.
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        url.startsWith(ADDRESS) || isTopFrame === false
      }
      originWhitelist={['*']}
      renderError={() => error}
      scrollEnabled={false}
      source={source}
      style={[styles.page, { height }]}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 0, backgroundColor: 'transparent' } });
