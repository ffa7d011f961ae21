import { createStackNavigator } from '@react-navigation/stack';

import { declareRoutes } from './declareRoutes';
import type { RouteParams } from './routes';
import { screenOrEmpty } from './screenOrEmpty';
import { MODAL_CARD } from './stackOptions';

const Stack = createStackNavigator<RouteParams>();

/** What a visitor sees who has not signed in. */
export function AuthStack() {
  return (
    <Stack.Navigator screenOptions={MODAL_CARD}>
      {declareRoutes(Stack.Screen, { Welcome: { screen: screenOrEmpty('WelcomeScreen') } })}
    </Stack.Navigator>
  );
}
