import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { drawCard } from './Card';
import { channelRouteId } from './channelRouteId';
import { declareRoutes, type RouteTable } from './declareRoutes';
import type { RouteName, RouteParams } from './routes';
import { ROOM_FOR_BUTTONS } from './stackOptions';

export type StackRoutes = RouteTable<NativeStackNavigationOptions>;

const Stack = createNativeStackNavigator<RouteParams>();

interface ScreenStackProps {
  routes: StackRoutes;
  /** The first of the routes by default. */
  initialRouteName?: RouteName;
  /** Whether the stack draws a header above its screens. Most of them have their own. */
  headerShown?: boolean;
}

/** Screens that open on top of each other. */
export function ScreenStack({ routes, initialRouteName, headerShown = false }: ScreenStackProps) {
  return (
    <Stack.Navigator
      initialRouteName={initialRouteName}
      screenLayout={drawCard}
      screenOptions={{
        ...serviceLocator.styles.defaultScreenOptions,
        ...ROOM_FOR_BUTTONS,
        headerShown,
      }}
    >
      {declareRoutes(Stack.Screen, routes)}
    </Stack.Navigator>
  );
}

/** What a list of posts opens: in a section's own stack it stays above the tab bar. */
export const POST_ROUTES: StackRoutes = {
  Channel: { getId: channelRouteId },
  Interactions: {},
  Activity: { initialParams: { noBottomInset: true } },
  GroupView: {},
};
