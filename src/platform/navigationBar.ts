import { requireNativeModule } from 'expo';
import { Platform } from 'react-native';

interface SystemBar {
  /** The style is that of the buttons. */
  setStyle(style: 'light' | 'dark'): Promise<void>;
}

/**
 * Makes the buttons of Android's navigation bar readable on the theme's background. The bar itself is
 * transparent: the app draws beneath it.
 */
export function setNavigationBarStyle(theme: 'light' | 'dark'): void {
  if (Platform.OS !== 'android') return;
  // Not by the library's own way, which does nothing the second time: the app may have a new window by then.
  void requireNativeModule<SystemBar>('ExpoNavigationBar').setStyle(
    theme === 'light' ? 'dark' : 'light',
  );
}
