import { HeaderBackButton } from '@react-navigation/elements';
import type { NavigationProp, ParamListBase, Route } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { Platform } from 'react-native';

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
      screenOptions={(screen) => ({
        ...serviceLocator.styles.defaultScreenOptions,
        ...ROOM_FOR_BUTTONS,
        ...(Platform.OS !== 'web' && getWayOut(screen)),
        // Newer iPhones would otherwise take a drag on a slider or a carousel for the way back.
        fullScreenGestureEnabled: false,
        headerShown,
      })}
    >
      {declareRoutes(Stack.Screen, routes)}
    </Stack.Navigator>
  );
}

interface StackScreen {
  navigation: Pick<NavigationProp<ParamListBase>, 'getState' | 'goBack'>;
  route: Route<string>;
}

/** Phones draw no back button on the first screen of a stack, although the whole stack may lie above a card. */
function getWayOut({ navigation, route }: StackScreen): NativeStackNavigationOptions | undefined {
  if (navigation.getState().routes[0]?.key !== route.key) return undefined;
  return {
    headerLeft: ({ canGoBack, tintColor }) =>
      canGoBack ? (
        <HeaderBackButton
          accessibilityLabel={serviceLocator.i18n.t('goback')}
          displayMode="minimal"
          onPress={navigation.goBack}
          tintColor={tintColor}
        />
      ) : null,
  };
}

/** What a list of posts opens: in a section's own stack it stays above the tab bar. */
export const POST_ROUTES: StackRoutes = {
  Channel: { getId: channelRouteId },
  Interactions: {},
  Activity: { initialParams: { noBottomInset: true } },
  GroupView: {},
};
