import type { ComponentType, ElementType, ReactElement } from 'react';

import type { RouteName, RouteParams } from './routes';
import { getScreen, type ScreenName } from './screens';
import { withModalProvider } from './withModalProvider';

type IdOfRoute = (route: { params?: object }) => string | undefined;

interface RouteEntry<Name extends RouteName, Options> {
  /** Where it is not the screen of that name: another one, or a component of the navigator's own. */
  screen?: ScreenName | ComponentType;
  options?: Options | ((props: { route: { params?: RouteParams[Name] } }) => Options);
  initialParams?: Partial<RouteParams[Name]>;
  /** A second push with the same id goes back to the first screen. */
  getId?: IdOfRoute;
  /** The sheets that the screen opens belong to it. */
  hasSheets?: boolean;
  /** An open route goes when this changes. */
  navigationKey?: string;
}

/** The routes of one navigator, in their order. */
export type RouteTable<Options> = { [Name in RouteName]?: RouteEntry<Name, Options> };

/** The elements that declare the routes in a navigator. */
export function declareRoutes<Options>(
  Screen: ElementType,
  table: RouteTable<Options>,
): ReactElement[] {
  return Object.entries(table).map(([name, entry]) => {
    const { screen = name as ScreenName, hasSheets, ...settings } = entry;
    const found = typeof screen === 'string' ? getScreen(screen) : screen;
    const component = hasSheets ? withModalProvider(found) : found;
    return <Screen component={component} key={name} name={name} {...settings} />;
  });
}
