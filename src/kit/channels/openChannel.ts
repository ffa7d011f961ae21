import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import type { AppNavigation, RouteParams } from '@/frame/navigation/routes';

/** A screen's own navigation, or the app's for what stands outside of all screens. */
export type AnyNavigation = Pick<AppNavigation, 'push'> | NavigationService;

/** Whether a screen that opens has to lie over everything else, sheets and modals included. */
export function isAppNavigation(navigation: AnyNavigation): navigation is NavigationService {
  return navigation === serviceLocator.navigation;
}

export function openChannel(navigation: AnyNavigation, params: RouteParams['Channel']): void {
  if (isAppNavigation(navigation)) {
    navigation.push('App', { screen: 'Channel', params });
  } else {
    navigation.push('Channel', params);
  }
}
