import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ContinueButton } from './ContinueButton';
import { OnboardingHeader } from './OnboardingHeader';

interface OptionalStepProps {
  title: string;
  description: string;
  isLoading: boolean;
  onContinue: () => void;
  children: ReactNode;
}

/** Makes suggestions that a new member may take or leave. */
export const OptionalStep = ({
  title,
  description,
  isLoading,
  onContinue,
  children,
}: OptionalStepProps) => (
  <Screen safe>
    <OnboardingHeader description={description} onSkip={onContinue} skip title={title} />
    <ScrollView>{isLoading ? <CenteredLoading /> : children}</ScrollView>
    <ContinueButton onPress={onContinue} />
  </Screen>
);
