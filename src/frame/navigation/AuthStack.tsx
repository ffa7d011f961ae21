/*
 * Declares the single route a signed-out visitor has, Welcome, by passing it with Stack.Screen to
 * declareRoutes, under the screen options shared by the whole stack.
 */
import { createStackNavigator } from '@react-navigation/stack';

import { authStackScreenOptions } from './authStackScreenOptions';
import { declareRoutes } from './declareRoutes';
import type { RouteParams } from './routes';
import { getScreen } from './screens';

const Stack = createStackNavigator<RouteParams>();

/** What a visitor sees who has not signed in. */
export function AuthStack() {
  return (
    <Stack.Navigator screenOptions={authStackScreenOptions}>
      {declareRoutes(Stack.Screen, { Welcome: { screen: getScreen('Welcome') } })}
    </Stack.Navigator>
  );
}
