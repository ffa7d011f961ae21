import type { ScreenLoaders } from '@/frame/navigation/screens';

export const feedsScreens: ScreenLoaders = {
  NewsfeedScreen: () => import('./newsfeed/NewsfeedScreen'),
  TopNewsfeedScreen: () => import('./newsfeed/TopNewsfeedScreen'),
};
