import {
  type NavigationAction,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

interface Opening {
  name?: string;
  params?: object;
}

/**
 * Opens a screen of the app from a card or a sheet that covers the app: on top of that, and back to it. For
 * moves that no navigator around the screen in view could make.
 */
export function openAboveCard({ type, payload }: NavigationAction): void {
  const { navigation, log } = serviceLocator;
  const { name = '', params }: Opening = payload ?? {};
  const app = navigation.navigationRef.getRootState()?.routes.find((route) => route.name === 'App');
  const { routeNames = [] } = (app?.state ?? {}) as Partial<NavigationState>;
  if (routeNames.includes(name)) {
    navigation.dispatch(StackActions.push('App', { screen: name, params }));
  } else {
    log.error(`[Navigation] ${type} ${name} leads nowhere`);
  }
}
