import { dismissBrowser, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';

interface BrowserColors {
  /** Of the bars. */
  background: string;
  secondaryBackground: string;
  text: string;
}

/** Opens a page above the app, or in the system's browser on devices that can do no better. */
export async function openInAppBrowser(url: string, colors: BrowserColors): Promise<void> {
  // In a browser the app is a page itself, and one whose address it does not know would open without end.
  if (Platform.OS === 'web' && url === window.location.href) return;
  try {
    await openBrowserAsync(url, {
      controlsColor: colors.text,
      dismissButtonStyle: 'cancel',
      enableBarCollapsing: Platform.OS === 'android',
      enableDefaultShareMenuItem: true,
      presentationStyle: WebBrowserPresentationStyle.OVER_FULL_SCREEN,
      readerMode: false,
      secondaryToolbarColor: colors.secondaryBackground,
      showTitle: true,
      toolbarColor: colors.background,
    });
  } catch {
    await Linking.openURL(url);
  }
}

/** For what opens in the app from outside: on iOS the page would go on covering it. */
export function closeInAppBrowser(): void {
  // There is mostly none to close, which counts as a failure.
  if (Platform.OS === 'ios') dismissBrowser().catch(() => undefined);
}
