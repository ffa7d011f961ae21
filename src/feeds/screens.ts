import type { ScreenLoaders } from '@/frame/navigation/screens';

import { preloadFirstPage } from './newsfeed/firstPage';

export const feedsScreens: ScreenLoaders = {
  NewsfeedScreen: () => {
    // Its posts need not wait for its code.
    preloadFirstPage();
    return import('./newsfeed/NewsfeedScreen');
  },
  TopNewsfeedScreen: () => import('./newsfeed/TopNewsfeedScreen'),
};
