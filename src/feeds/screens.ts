import type { Navigator } from '@/frame/navigation/routes';
import type { ScreenLoaders } from '@/frame/navigation/screens';

import { preloadFirstPage } from './newsfeed/firstPage';
// Part of the start, which shows it as soon as it draws anything.
import * as newsfeedScreen from './newsfeed/NewsfeedScreen';

declare module '@/frame/navigation/routes' {
  interface Screens {
    MainFeed: undefined;
    TopNewsfeed: undefined;
    Discovery: Navigator;
    DiscoverySearch:
      { q?: string; query?: string; f?: string; t?: string; zuro?: boolean | string } | undefined;
    SearchScreen: undefined;
    PortraitViewerScreen: { guid: string };
    ZuroDiscoveryScreen: { backEnable?: boolean } | undefined;
  }
}

export const feedsScreens: ScreenLoaders = {
  MainFeed: async () => {
    await preloadFirstPage();
    return newsfeedScreen;
  },
  TopNewsfeed: () => import('./newsfeed/TopNewsfeedScreen'),
};
