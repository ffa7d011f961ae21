import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The app takes the place of the first steps. */
export const finishOnboarding = () => serviceLocator.resolve('auth').setCompletedOnboard();
