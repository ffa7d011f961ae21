/*
 * Lays out a step that asks for nothing: header with Skip, scrolling content and a Continue button
 * that is never disabled.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { Screen } from '@/kit/screens/Screen';
import { ContinueButton } from './ContinueButton';
import { OnboardingHeader } from './OnboardingHeader';

interface OptionalStepProps {
  title: string;
  description: string;
  /**
   * Called by Skip and Continue alike, so it cannot tell which was pressed.
   */
  onContinue: () => void;
  children: ReactNode;
}

/** Makes suggestions that a new member may take or leave. */
export const OptionalStep = ({ title, description, onContinue, children }: OptionalStepProps) => (
  <Screen safe>
    <OnboardingHeader description={description} onSkip={onContinue} skip title={title} />
    <ScrollView>{children}</ScrollView>
    <ContinueButton onPress={onContinue} />
  </Screen>
);
