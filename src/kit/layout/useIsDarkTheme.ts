import { serviceLocator } from '@/foundation/container/serviceLocator';

/** A change of the theme builds the screens anew, so this needs no subscription. */
export function useIsDarkTheme(): boolean {
  return serviceLocator.styles.theme === 1;
}
