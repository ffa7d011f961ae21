import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { channelRouteId } from './channelRouteId';
import { declareRoutes, type RouteTable } from './declareRoutes';
import type { RouteParams } from './routes';
import { screenOrEmpty } from './screenOrEmpty';
import { NO_HEADER } from './stackOptions';

const Stack = createNativeStackNavigator<RouteParams>();

/** The newsfeed. What is opened from it stays above the tab bar. */
export function NewsfeedStack() {
  return (
    <Stack.Navigator
      screenOptions={{ ...serviceLocator.styles.defaultScreenOptions, ...NO_HEADER }}
    >
      {declareRoutes(Stack.Screen, getRoutes())}
    </Stack.Navigator>
  );
}

const getRoutes = (): RouteTable<NativeStackNavigationOptions> => ({
  MainFeed: { screen: screenOrEmpty('MainFeed') },
  TopNewsfeed: {},
  Channel: { getId: channelRouteId },
  Interactions: {},
  Activity: { initialParams: { noBottomInset: true } },
  BoostScreenV2: {},
  GroupView: {},
  BoostSettingsScreen: {
    options: { headerShown: true, title: serviceLocator.i18n.t('settings.accountOptions.8') },
  },
  Onboarding: {},
});
