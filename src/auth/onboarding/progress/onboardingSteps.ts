/*
 * Maps the step ids of the server to a title and a screen. `OnboardingScreen` looks ids up here
 * and skips those without an entry, which is why the record is `Partial`; `StepRow` uses what is
 * found.
 */
import type { TranslationKey } from '@/foundation/i18n/TranslationKey';
import type { RouteName } from '@/frame/navigation/routes';

export interface OnboardingStep {
  title: TranslationKey;
  /**
   * `Extract` keeps only names that are also in `RouteName`, so a table entry for a route that was
   * renamed stops compiling.
   */
  screen: Extract<
    RouteName,
    | 'VerifyEmail'
    | 'SelectHashtags'
    | 'SetupChannel'
    | 'VerifyUniqueness'
    | 'SuggestedChannel'
    | 'SuggestedGroups'
    | 'Compose'
  >;
}

/** The steps that the app knows, by the ids that the server has for them. */
export const onboardingSteps: Partial<Record<string, OnboardingStep>> = {
  VerifyEmailStep: { title: 'onboarding.verifyEmailAddress', screen: 'VerifyEmail' },
  SuggestedHashtagsStep: { title: 'onboarding.selectTags', screen: 'SelectHashtags' },
  SetupChannelStep: { title: 'onboarding.setupChannel', screen: 'SetupChannel' },
  VerifyUniquenessStep: { title: 'onboarding.verifyUniqueness', screen: 'VerifyUniqueness' },
  SuggestedChannelsStep: { title: 'onboarding.subscribeToChannel', screen: 'SuggestedChannel' },
  SuggestedGroupsStep: { title: 'onboarding.joinGroup', screen: 'SuggestedGroups' },
  CreatePostStep: { title: 'createAPost', screen: 'Compose' },
};
