import { serviceLocator } from '../container/serviceLocator';

/**
 * For what opens a screen once the server has answered: who has gone on meanwhile is not called back.
 *
 * @returns whether the screen of now is still the one in view
 */
export function rememberPlace(): () => boolean {
  const { navigation } = serviceLocator;
  const place = navigation.getCurrentState()?.key;
  return () => navigation.getCurrentState()?.key === place;
}
