import { SafeAreaProviderCompat } from '@react-navigation/elements';
import { type DocumentTitleOptions, NavigationContainer } from '@react-navigation/native';
import { focusManager } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { AppState, Linking, StatusBar } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { openAboveCard } from '@/frame/navigation/openAboveCard';
import { RootStack } from '@/frame/navigation/RootStack';
import { appInitManager } from '@/frame/start/AppInitManager';
import { AppMessageProvider } from '@/frame/start/AppMessageProvider';
import { AppShield } from '@/kit/buttons/AppShield';
import { ErrorBoundaryScreen } from '@/kit/errors/ErrorBoundaryScreen';
import { LastResort } from '@/kit/errors/LastResort';
import { ModalProvider } from '@/kit/sheets/ModalLayer';
import { FontsLoader } from '@/kit/typography/FontsLoader';
import { StoresProvider } from '@/models/stores/StoresProvider';
import { QueryProvider } from '@/network/queries/QueryProvider';
import { setNavigationBarStyle } from '@/platform/navigationBar';
import { SystemTheme } from '@/platform/SystemTheme';

/** In browsers: most screens have no title of their own. */
const DOCUMENT_TITLE: DocumentTitleOptions = { formatter: (options) => options?.title || TENANT };

/** Screens have no addresses of their own, which a browser would otherwise make out of their parameters. */
const LINKING = { enabled: false, prefixes: [] };

/** The root of the app. If even what surrounds the screens fails, the member can start it again. */
export const App = () => (
  <LastResort>
    <ErrorBoundaryScreen screenName="App">
      <Surroundings />
    </ErrorBoundaryScreen>
  </LastResort>
);

/** What surrounds every screen, and what the system tells the whole app. */
const Surroundings = observer(function Surroundings() {
  useEffect(() => {
    const links = Linking.addEventListener('url', ({ url }) => void appInitManager.onLink(url));
    const appState = AppState.addEventListener('change', (state) =>
      focusManager.setFocused(state === 'active'),
    );
    return () => {
      appState.remove();
      links.remove();
    };
  }, []);

  const { i18n, navigation, session, styles } = serviceLocator;
  const theme = styles.theme === 0 ? 'light' : 'dark';
  useEffect(() => setNavigationBarStyle(theme), [theme]);
  const backgroundColor = styles.getColor('PrimaryBackground');
  return (
    <KeyboardProvider>
      <StatusBar barStyle={theme === 'light' ? 'dark-content' : 'light-content'} />
      <FontsLoader>
        {/* A browser zooms out to show a card that is still beside the screen, unless that is cut off. */}
        <GestureHandlerRootView style={{ flex: 1, backgroundColor, overflow: 'hidden' }}>
          {/* Without them nothing is drawn until the screen has been measured. */}
          <SafeAreaProvider initialMetrics={SafeAreaProviderCompat.initialMetrics}>
            {session.ready && i18n.ready && (
              <StoresProvider>
                <QueryProvider>
                  <NavigationContainer
                    documentTitle={DOCUMENT_TITLE}
                    linking={LINKING}
                    ref={navigation.navigationRef}
                    onReady={appInitManager.onNavigatorReady}
                    onStateChange={() => navigation.onStateChange()}
                    onUnhandledAction={openAboveCard}
                    theme={styles.navTheme}
                  >
                    <AppMessageProvider key={theme}>
                      <ModalProvider>
                        <RootStack key={`${theme}${i18n.locale}`} />
                      </ModalProvider>
                      <AppShield />
                      <SystemTheme theme={theme} />
                    </AppMessageProvider>
                  </NavigationContainer>
                </QueryProvider>
              </StoresProvider>
            )}
          </SafeAreaProvider>
        </GestureHandlerRootView>
      </FontsLoader>
    </KeyboardProvider>
  );
});
