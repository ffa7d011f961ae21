import { NavigationContainer } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { RootStack } from '@/frame/navigation/RootStack';
import { QueryProvider } from '@/network/queries/QueryProvider';

export const App = observer(function App() {
  const { i18n, navigation, session, styles } = serviceLocator;
  return (
    <GestureHandlerRootView
      style={{ flex: 1, backgroundColor: styles.getColor('PrimaryBackground') }}
    >
      <SafeAreaProvider>
        {session.ready && (
          <QueryProvider>
            <NavigationContainer ref={navigation.navigationRef} theme={styles.navTheme}>
              <RootStack key={`${styles.theme}${i18n.locale}`} />
            </NavigationContainer>
          </QueryProvider>
        )}
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
});
