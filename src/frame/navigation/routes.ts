import type { NavigatorScreenParams, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { BottomSheetParams } from '@/kit/sheets/pushBottomSheet';

/**
 * What each screen takes, by the name of its route. Every folder adds its own in its `screens.ts`. Links
 * can reach many of them with texts only, so whatever is an object or a function is optional there.
 */
export interface Screens {
  BottomSheet: BottomSheetParams;
  Newsfeed: Navigator;
  Update: undefined;
}

/** Stands for the parameters of a navigator, which opens on its first screen or on the one asked for. */
export interface Navigator {
  readonly isNavigator: true;
}

type ScreenParams = {
  [Name in keyof Screens as Screens[Name] extends Navigator ? never : Name]: Screens[Name];
};
type NavigatorName = Exclude<keyof Screens, keyof ScreenParams>;

type Opens<Routes extends object> = NavigatorScreenParams<Routes> | undefined;

type SectionParams = ScreenParams & Record<NavigatorName, Opens<ScreenParams>>;
type AppParams = SectionParams & { Tabs: Opens<SectionParams> };

/**
 * Every route of the app with its parameters. A name may stand in several navigators: the one nearest to
 * the screen that navigates opens it.
 */
export type RouteParams = AppParams & { Auth: Opens<ScreenParams>; App: Opens<AppParams> };

export type RouteName = keyof RouteParams;

/** What follows the name of a route in `navigate` and `push`. */
export type RouteArguments<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** For `useNavigation<AppNavigation>()`. */
export type AppNavigation = NativeStackNavigationProp<RouteParams>;

/** For `useRoute<AppRoute<'Channel'>>()`. */
export type AppRoute<Name extends RouteName> = RouteProp<RouteParams, Name>;

/** What the screen of a route is given. */
export interface RouteScreenProps<Name extends RouteName> {
  navigation: AppNavigation;
  route: AppRoute<Name>;
}
