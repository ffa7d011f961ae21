/*
 * Starts the program, either as the showcase of the kit alone or as the whole app. The imports
 * that register services and screens come first, as the code below already uses the service
 * locator. For the app, the platform is prepared, then crash reports, fonts and services are
 * started, and the root component is registered last.
 */
import './registerServices';
import './registerScreens';

import { registerRootComponent } from 'expo';
import { LogBox, Platform } from 'react-native';

import { serviceLocator } from './foundation/container/serviceLocator';
import { registerScreens } from './frame/navigation/screens';
import { appInitManager } from './frame/start/AppInitManager';
import { setUpCrashReports } from './frame/start/crashReports';
import { loadFirstIcons } from './kit/icons/useIconFont';
import { loadTextFonts } from './kit/typography/FontsLoader';
import { closeScreensWithBackButton } from './platform/backButton';
import { keepCoveredScreensInShape } from './platform/coveredScreens';
import { fitFocusRing } from './platform/focusRing';
import { Orientation } from './platform/orientation';
import { hideScrollBars } from './platform/scrollBars';
import { holdSplash } from './platform/splashScreen';
import { App } from './App';

// The platform is tested before window.location, which does not exist on a phone.
if (
  (__DEV__ || process.env.EXPO_PUBLIC_SHOWCASE) &&
  Platform.OS === 'web' &&
  window.location.pathname === '/showcase'
) {
  // The pieces of the kit in all their states, without the app around them.
  void import('./kit/showcase/Showcase').then(({ Showcase }) => registerRootComponent(Showcase));
} else {
  LogBox.ignoreAllLogs();
  keepCoveredScreensInShape();
  fitFocusRing();
  hideScrollBars();
  closeScreensWithBackButton(serviceLocator.navigation.navigationRef);

  if (__DEV__ && Platform.OS === 'web' && window.location.pathname === '/showcase/posts') {
    // Posts of all kinds take the place of the newsfeed.
    registerScreens({ MainFeed: () => import('./posts/showcase/PostsShowcaseScreen') });
  }

  // Comes before the fonts and services, so that an uncaught error in their start already meets
  // the handler.
  setUpCrashReports();
  holdSplash();
  loadFirstIcons();
  loadTextFonts();
  // Not awaited, so the root component is registered while services may still be starting.
  void appInitManager.initializeServices();
  void Orientation.reset();
  registerRootComponent(App);
}
