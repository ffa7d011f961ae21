import type { ApiFetchOptions } from '@/network/rest/ApiFetchStore';
import { useApiFetch } from '@/network/rest/useApiFetch';

/** How far the member has come with the first steps in the network. */
export interface OnboardingProgress {
  /** The group of steps that the member is in: another one follows when it is done. */
  id: string;
  is_completed: boolean;
  /** From 0 to 1. */
  completed_pct: number;
  steps: { id: string; is_completed: boolean }[];
}

/** The group without an end, whose steps earn nothing. */
export const ONGOING_GROUP = 'OngoingOnboardingGroup';

/** What is known on the device shows until the server has answered. For observers. */
export const useOnboardingProgress = (
  updateState?: ApiFetchOptions<OnboardingProgress, OnboardingProgress>['updateState'],
  noPreload = true,
) =>
  useApiFetch<OnboardingProgress>('api/v3/onboarding', {
    persist: true,
    updateState: updateState ?? takeReply,
    noPreload,
  });

const takeReply = (reply: OnboardingProgress) => reply;
