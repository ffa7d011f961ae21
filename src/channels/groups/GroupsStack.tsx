import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { declareRoutes, type RouteTable } from '@/frame/navigation/declareRoutes';
import { groupRouteId } from '@/frame/navigation/groupRouteId';
import type { RouteParams } from '@/frame/navigation/routes';
import { NO_HEADER } from '@/frame/navigation/stackOptions';

const Stack = createNativeStackNavigator<RouteParams>();

/** The section of the groups. A group that is opened from it stays above the tab bar. */
export default function GroupsStack() {
  return (
    <Stack.Navigator
      screenOptions={{ ...serviceLocator.styles.defaultScreenOptions, ...NO_HEADER }}
    >
      {declareRoutes(Stack.Screen, routes)}
    </Stack.Navigator>
  );
}

const routes: RouteTable<NativeStackNavigationOptions> = {
  GroupsList: { initialParams: { showTopBar: true } },
  GroupView: { getId: groupRouteId },
};
