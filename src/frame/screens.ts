import type { ScreenLoaders } from './navigation/screens';

/** The frame's own screens, and those of the kit. */
export const frameScreens = {
  WebViewTab: () => import('./navigation/tabs/WebViewTab'),
  TabletDrawer: () => import('./navigation/drawer/TabletDrawer'),
  BottomSheet: () =>
    import('@/kit/sheets/BottomSheetScreen').then(({ BottomSheetScreen }) => ({
      default: BottomSheetScreen,
    })),
  Update: () => import('./updates/UpdatingScreen'),
} satisfies ScreenLoaders;
