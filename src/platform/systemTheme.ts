import { Appearance, Platform } from 'react-native';

/**
 * An iPhone draws in its own theme what it adds to the app: its scroll bars are black on black where that is light
 * and the app dark. From now on it goes by the app.
 */
export function setSystemTheme(theme: 'light' | 'dark'): void {
  if (Platform.OS === 'ios') Appearance.setColorScheme(theme);
}
