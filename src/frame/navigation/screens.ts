import type { ComponentType } from 'react';

import { lazyScreen, type LazyScreen, type ScreenLoader } from './lazyScreen';
import type { RouteName } from './routes';

/** A screen goes by the name of its route. The last ones stand behind a route that has another one already. */
export type ScreenName =
  // These routes are navigators of the frame.
  | Exclude<RouteName, 'App' | 'Auth' | 'Newsfeed' | 'Tabs'>
  | 'DiscoveryV2Screen'
  | 'InitialEmailVerificationScreen'
  | 'JoinMembership'
  | 'MandatoryOnboardingStack'
  | 'NotificationsScreen'
  | 'TabletDrawer'
  | 'WebViewTab';

/** The screens of a folder, each a module whose default export is the screen. */
export type ScreenLoaders = { readonly [Name in ScreenName]?: ScreenLoader };

const screens = new Map<ScreenName, LazyScreen>();

/** The folders of screens stand above the navigators, so they are handed over instead of imported. */
export function registerScreens(loaders: ScreenLoaders): void {
  for (const [name, load] of Object.entries(loaders) as [ScreenName, ScreenLoader][]) {
    screens.set(name, lazyScreen(name, load));
  }
}

/** The screen, which loads when it is first shown. */
export function getScreen(name: ScreenName): ComponentType<object> {
  const screen = screens.get(name);
  if (!screen) throw new Error(`No screen goes by the name "${name}"`);
  return screen;
}

/** Loads a screen that is likely to be wanted next, so that it opens at once. */
export function preloadScreen(name: ScreenName): void {
  screens.get(name)?.preload();
}
