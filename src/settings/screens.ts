import type { ScreenLoaders } from '@/frame/navigation/screens';

export const settingsScreens: ScreenLoaders = {
  MoreStack: () => import('./MoreStack'),
  Drawer: () => import('./drawer/Drawer'),
  ChooseBrowserScreen: () => import('./browser/ChooseBrowserScreen'),
  ChooseBrowserModalScreen: () => import('./browser/ChooseBrowserModalScreen'),
  WebViewScreen: () => import('./WebViewScreen'),
  WebContentScreen: () => import('./pages/WebContentScreen'),
  CustomPageScreen: () => import('./pages/CustomPageScreen'),
  ReportScreen: () => import('./report/ReportScreen'),
  DevToolsScreen: () => import('./developer/DevToolsScreen'),
};
