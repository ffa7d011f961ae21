import type { ScreenLoaders } from '@/frame/navigation/screens';

export const settingsScreens: ScreenLoaders = {
  MoreStack: () => import('./MoreStack'),
  Drawer: () => import('./drawer/Drawer'),
  ChooseBrowserScreen: () => import('./browser/ChooseBrowserScreen'),
  ChooseBrowserModalScreen: () => import('./browser/ChooseBrowserModalScreen'),
  WebViewScreen: () => import('./WebViewScreen'),
  DevToolsScreen: () => import('./developer/DevToolsScreen'),
};
