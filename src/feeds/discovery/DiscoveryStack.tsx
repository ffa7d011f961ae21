import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { channelRouteId } from '@/frame/navigation/channelRouteId';
import { declareRoutes, type RouteTable } from '@/frame/navigation/declareRoutes';
import type { RouteParams } from '@/frame/navigation/routes';
import { screenOrEmpty } from '@/frame/navigation/screenOrEmpty';
import { NO_HEADER } from '@/frame/navigation/stackOptions';

const Stack = createNativeStackNavigator<RouteParams>();

/** The discovery section. What is opened from it stays above the tab bar. */
export default function DiscoveryStack() {
  return (
    <Stack.Navigator
      screenOptions={{ ...serviceLocator.styles.defaultScreenOptions, ...NO_HEADER }}
    >
      {declareRoutes(Stack.Screen, getRoutes())}
    </Stack.Navigator>
  );
}

const getRoutes = (): RouteTable<NativeStackNavigationOptions> => ({
  Discovery: { screen: screenOrEmpty('DiscoveryV2Screen') },
  DiscoverySearch: {},
  Channel: { getId: channelRouteId },
  Interactions: {},
  Activity: { initialParams: { noBottomInset: true } },
  GroupView: {},
});
