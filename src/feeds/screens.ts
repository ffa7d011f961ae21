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
      | {
          /** As a link holds it, with escapes. */
          q?: string;
          query?: string;
          /** The tab. */
          f?: string;
          /** The kind of posts. */
          t?: string;
          /** Only what is for members of the Zuro plan. Links also say `plus`. */
          zuro?: boolean | string;
          plus?: boolean | string;
        }
      | undefined;
    SearchScreen: undefined;
    PortraitViewerScreen: { guid: string };
    ZuroDiscoveryScreen: { backEnable?: boolean } | undefined;
  }
}

export const feedsScreens = {
  MainFeed: async () => {
    await preloadFirstPage();
    return newsfeedScreen;
  },
  TopNewsfeed: () => import('./newsfeed/TopNewsfeedScreen'),
  Discovery: () => import('./discovery/DiscoveryStack'),
  DiscoveryV2Screen: () => import('./discovery/DiscoveryV2Screen'),
  ZuroDiscoveryScreen: () => import('./discovery/ZuroDiscoveryScreen'),
  DiscoverySearch: () => import('./search/DiscoverySearchScreen'),
  PortraitViewerScreen: () => import('./portrait/PortraitViewerScreen'),
  SearchScreen: () => import('./search/SearchScreen'),
} satisfies ScreenLoaders;
