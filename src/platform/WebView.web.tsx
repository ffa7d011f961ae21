import { StyleSheet } from 'react-native';

import type { WebViewProps } from './WebView';

/**
 * A frame in the page. A browser tells nothing of what is loaded there from other hosts, sends no headers
 * along and asks nobody.
 */
export function WebView({ url, onNavigation, onLoad, style }: WebViewProps) {
  return (
    <iframe
      onLoad={({ currentTarget }) => {
        const reached = readAddress(currentTarget);
        onNavigation?.(reached ?? url);
        onLoad?.(reached ?? '');
      }}
      src={url}
      // Pages that name no colour of their own count on white, also where the app is dark.
      style={{
        border: 'none',
        flex: 1,
        backgroundColor: 'white',
        ...(StyleSheet.flatten(style) as object),
      }}
      title={url}
    />
  );
}

function readAddress(frame: HTMLIFrameElement): string | undefined {
  try {
    return frame.contentWindow?.location.href;
  } catch {
    return undefined;
  }
}
