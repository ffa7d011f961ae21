import type { ScreenLoaders } from '@/frame/navigation/screens';

import { preloadFirstPage } from './newsfeed/firstPage';
// Part of the start, which shows it as soon as it draws anything.
import * as newsfeedScreen from './newsfeed/NewsfeedScreen';

export const feedsScreens: ScreenLoaders = {
  NewsfeedScreen: async () => {
    await preloadFirstPage();
    return newsfeedScreen;
  },
  TopNewsfeedScreen: () => import('./newsfeed/TopNewsfeedScreen'),
};
