import type { ComponentType, ElementType, ReactElement } from 'react';

import type { RouteName, RouteParams } from './routes';
import { findScreen, type ScreenName } from './screens';

type IdOfRoute = (route: { params?: object }) => string | undefined;

interface RouteEntry<Name extends RouteName, Options> {
  /** The name of the screen, or a component of the navigator's own. */
  screen: ScreenName | ComponentType;
  options?: Options | ((props: { route: { params?: RouteParams[Name] } }) => Options);
  initialParams?: Partial<RouteParams[Name]>;
  /** A second push with the same id goes back to the first screen. */
  getId?: IdOfRoute;
  /** An open route goes when this changes. */
  navigationKey?: string;
}

/** The routes of one navigator, in their order. A name alone stands for a screen without options. */
export type RouteTable<Options> = {
  [Name in RouteName]?: ScreenName | RouteEntry<Name, Options>;
};

/** The elements that declare the routes in a navigator. A screen that is not built yet has no route. */
export function declareRoutes<Options>(
  Screen: ElementType,
  table: RouteTable<Options>,
): ReactElement[] {
  return Object.entries(table).flatMap(([name, entry]) => {
    const { screen, ...settings } = typeof entry === 'string' ? { screen: entry } : entry;
    const component = typeof screen === 'string' ? findScreen(screen) : screen;
    return component ? [<Screen component={component} key={name} name={name} {...settings} />] : [];
  });
}
