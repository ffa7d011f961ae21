import type { ScreenLoaders } from '@/frame/navigation/screens';

export const settingsScreens: ScreenLoaders = {
  MoreStack: () => import('./MoreStack'),
};
