import { CommonActions } from '@react-navigation/native';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The app takes the place of the first steps. */
export function finishOnboarding(): void {
  const { navigation, resolve } = serviceLocator;
  resolve('auth').setCompletedOnboard();
  // On a route of its own: on that of the steps it would begin with what their navigator has left, and would
  // not know that it is in view.
  navigation.dispatch({
    ...CommonActions.reset({ routes: [{ name: 'App' }] }),
    target: navigation.navigationRef.getRootState()?.key,
  });
}
