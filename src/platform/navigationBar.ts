import { NavigationBar } from 'expo-navigation-bar';
import { Platform } from 'react-native';

/**
 * Makes the buttons of Android's navigation bar readable on the theme's background. The bar itself is
 * transparent: the app draws beneath it.
 */
export function setNavigationBarStyle(theme: 'light' | 'dark'): void {
  if (Platform.OS === 'android') {
    // The library's word is for the buttons.
    NavigationBar.setStyle(theme === 'light' ? 'dark' : 'light');
  }
}
