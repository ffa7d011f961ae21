import { useEffect } from 'react';
import { Appearance, Platform } from 'react-native';

/**
 * Has an iPhone draw in the theme of the app what it adds to it. Its scroll bars would otherwise be black on black
 * where its own theme is light and the app dark. It belongs to the screens: the splash screen keeps the phone's colour.
 */
export function SystemTheme({ theme }: { theme: 'light' | 'dark' }): null {
  useEffect(() => {
    if (Platform.OS === 'ios') Appearance.setColorScheme(theme);
  }, [theme]);
  return null;
}
