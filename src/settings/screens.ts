import type { ScreenLoaders } from '@/frame/navigation/screens';

export const settingsScreens: ScreenLoaders = {
  MoreStack: () => import('./MoreStack'),
  ChooseBrowserScreen: () => import('./browser/ChooseBrowserScreen'),
  ChooseBrowserModalScreen: () => import('./browser/ChooseBrowserModalScreen'),
  WebViewScreen: () => import('./WebViewScreen'),
  DevToolsScreen: () => import('./developer/DevToolsScreen'),
};
