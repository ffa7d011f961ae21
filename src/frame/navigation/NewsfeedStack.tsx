import { serviceLocator } from '@/foundation/container/serviceLocator';
import { POST_ROUTES, ScreenStack, type StackRoutes } from './ScreenStack';
import { getScreen } from './screens';

/** The newsfeed. What is opened from it stays above the tab bar. */
export function NewsfeedStack() {
  return <ScreenStack routes={getRoutes()} />;
}

const getRoutes = (): StackRoutes => ({
  MainFeed: { screen: getScreen('MainFeed') },
  TopNewsfeed: {},
  ...POST_ROUTES,
  BoostScreenV2: {},
  BoostSettingsScreen: {
    options: { headerShown: true, title: serviceLocator.i18n.t('settings.accountOptions.8') },
  },
  Onboarding: {},
});
