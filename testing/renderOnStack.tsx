import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { PHONE } from './InScreen';

const Stack = createNativeStackNavigator();
const EmptyScreen = () => null;

/**
 * Shows a screen on top of two others named "First" and "Second", so that a test sees what it closes.
 * Answers the name of the screen in view.
 */
export function renderOnStack(Screen: ComponentType<never>, params?: object) {
  const Tested = Screen as ComponentType<Record<string, unknown>>;
  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <NavigationContainer
        ref={navigation}
        initialState={{
          routes: [{ name: 'First' }, { name: 'Second' }, { name: 'Tested', params }],
        }}
      >
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen component={EmptyScreen} name="First" />
          <Stack.Screen component={EmptyScreen} name="Second" />
          <Stack.Screen name="Tested">{(props) => <Tested {...props} />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  return { navigation, getScreen: () => navigation.getCurrentRoute()?.name };
}
