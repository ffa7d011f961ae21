/*
 * Puts the survey on a full screen and ends onboarding on Continue.
 */
import { Screen } from '@/kit/screens/Screen';
import { finishOnboarding } from './finishOnboarding';
import { SurveyView } from './SurveyView';

export const SurveyScreen = () => (
  <Screen safe>
    <SurveyView onPressContinue={finishOnboarding} />
  </Screen>
);
