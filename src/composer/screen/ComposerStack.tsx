import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { declareRoutes, type RouteTable } from '@/frame/navigation/declareRoutes';
import type { RouteScreenProps } from '@/frame/navigation/routes';

import { ComposeScreen } from './ComposeScreen';

const Stack = createStackNavigator();

/** What follows on a post that is to be boosted. */
const boostRoute: RouteTable<StackNavigationOptions> = {
  BoostScreenV2: {
    options: { animation: 'slide_from_right', animationTypeForReplace: 'push' },
    initialParams: { safe: true, backIcon: 'close' },
  },
};

/** The composer, and what may take its place. */
export default function ComposerStack({ route }: RouteScreenProps<'Compose'>) {
  const backgroundColor = serviceLocator.styles.getColor('PrimaryBackground');
  return (
    <Stack.Navigator
      screenOptions={{
        headerShown: false,
        gestureEnabled: true,
        // In a browser a screen otherwise grows with its content, and pushes its last row out of the window.
        cardStyle: { backgroundColor, flex: 1 },
      }}
    >
      <Stack.Screen
        component={ComposeScreen as ComponentType<object>}
        initialParams={route.params}
        name="Composer"
      />
      {declareRoutes(Stack.Screen, boostRoute)}
    </Stack.Navigator>
  );
}
