import { NavigationContainer } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

export const PHONE = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
};

/** What a component finds around it on a screen of the app: the `wrapper` to render it in. */
export const InScreen = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={PHONE}>
    <NavigationContainer>{children}</NavigationContainer>
  </SafeAreaProvider>
);
