import { GOOGLE_PLAY_STORE, IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';

export type FlagValue = boolean | string;

/** The flags that the app asks for. */
export const featureList = ['epic-358-chat-mob', 'mobile-create-group-chat-new'] as const;

export type FeatureFlag = (typeof featureList)[number];

/** What the network has set the flag to, for observers. Reading a flag counts as taking part in it. */
export function useFeature(name: FeatureFlag): FlagValue {
  return serviceLocator.resolve('analytics').getFeatureFlag(name);
}

export const useIsFeatureOn = useFeature;

export function useIsIOSFeatureOn(name: FeatureFlag): FlagValue {
  return useFeature(name) && IS_IOS;
}

export function useIsAndroidFeatureOn(name: FeatureFlag): FlagValue {
  return useFeature(name) && !IS_IOS;
}

export function useIsGoogleFeatureOn(name: FeatureFlag): FlagValue {
  return useFeature(name) && GOOGLE_PLAY_STORE;
}

/** Whether all the flags have the value. */
export function hasVariation(
  names: FeatureFlag | readonly FeatureFlag[],
  value: FlagValue = true,
): boolean {
  const analytics = serviceLocator.resolve('analytics');
  return [names].flat().every((name) => analytics.getFeatureFlag(name) === value);
}

/** Applies the flags of the present configuration. */
export function updateFeatureFlags(): void {
  serviceLocator.resolve('analytics').initFeatureFlags();
}
