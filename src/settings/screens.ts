import type { ScreenLoaders } from '@/frame/navigation/screens';

export const settingsScreens: ScreenLoaders = {
  MoreStack: () => import('./MoreStack'),
  Drawer: () => import('./menus/Drawer'),
  SettingsScreen: () => import('./menus/SettingsScreen'),
  OptionsListScreen: () => import('./menus/OptionsListScreen'),
  ResourcesScreen: () => import('./menus/ResourcesScreen'),
  TwoFactorAuthSettingsScreen: () => import('./twoFactor/TwoFactorAuthSettingsScreen'),
  VerifyAuthAppScreen: () => import('./twoFactor/VerifyAuthAppScreen'),
  RecoveryCodesScreen: () => import('./twoFactor/RecoveryCodesScreen'),
  DisableTFA: () => import('./twoFactor/DisableTFA'),
  ChooseBrowserScreen: () => import('./browser/ChooseBrowserScreen'),
  ChooseBrowserModalScreen: () => import('./browser/ChooseBrowserModalScreen'),
  WebViewScreen: () => import('./WebViewScreen'),
  WebContentScreen: () => import('./pages/WebContentScreen'),
  CustomPageScreen: () => import('./pages/CustomPageScreen'),
  ReportScreen: () => import('./report/ReportScreen'),
  DevToolsScreen: () => import('./developer/DevToolsScreen'),
};
