import { serviceLocator } from '@/foundation/container/serviceLocator';

/** Whether the member does not want to hear of the first steps for now. Observable. */
export function isOnboardingHidden(): boolean {
  const { ignoreOnboarding } = serviceLocator.resolve('settings');
  return ignoreOnboarding !== false && ignoreOnboarding.getTime() > Date.now();
}
