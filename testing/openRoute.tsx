/*
 * Mounts a small stack with an empty first screen, then opens the wanted one through the app's own
 * navigation service, so that it gets its params by the usual way and has a screen beneath it to
 * go back to.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteArguments, RouteName, RouteParams } from '@/frame/navigation/routes';

const Stack = createStackNavigator<RouteParams>();
const Tabs = () => null;

/** Shows one screen of the app as the navigator does, above the tabs. */
export function openRoute<Name extends RouteName>(
  name: Name,
  Screen: ComponentType<never>,
  ...params: RouteArguments<Name>
): void {
  const { navigation } = serviceLocator;
  render(
    <NavigationContainer ref={navigation.navigationRef}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen component={Tabs} name="Tabs" />
        <Stack.Screen component={Screen as ComponentType<object>} name={name} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Has to follow `render`, which attaches the container to `navigationRef`. `act` applies the
  // updates before the function returns.
  act(() => navigation.push(name, ...params));
}
