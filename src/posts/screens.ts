import type { ScreenLoaders } from '@/frame/navigation/screens';

export const postsScreens: ScreenLoaders = {
  ActivityScreen: () => import('./single/ActivityScreen'),
  ImageGalleryScreen: () => import('./pictures/ImageGalleryScreen'),
};
