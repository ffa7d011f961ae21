import { CommonActions } from '@react-navigation/native';

import type { AppNavigation, RouteArguments, RouteName } from '@/frame/navigation/routes';

/** A menu entry; one without an action is a subtitle. */
export interface MenuOption {
  title: string;
  onPress?: () => void;
}

/** The menu entry that opens a screen. There is none, but null, for a screen that this build does not have. */
export function createEntry<Name extends RouteName>(
  navigation: AppNavigation,
  title: string,
  route: Name,
  ...[params]: RouteArguments<Name>
): Required<MenuOption> | null {
  const onPress = () => navigation.dispatch(CommonActions.navigate(route, params));
  return canOpen(navigation, route) ? { title, onPress } : null;
}

/** Whether the navigator, or one around it, has the route. */
export function canOpen(navigation: AppNavigation, route: RouteName): boolean {
  const parent = navigation.getParent<AppNavigation>();
  return (
    navigation.getState().routeNames.includes(route) || Boolean(parent && canOpen(parent, route))
  );
}
