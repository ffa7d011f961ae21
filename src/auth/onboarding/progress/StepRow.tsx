import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { onboardingSteps } from './onboardingSteps';
import type { OnboardingProgress } from './useOnboardingProgress';

const styles = themedStyleSheet({
  open: ['colorPrimaryText'],
  done: ['colorSecondaryText', { textDecorationLine: 'line-through' }],
});

interface StepRowProps {
  step: OnboardingProgress['steps'][number];
  isFirst: boolean;
  navigation: AppNavigation;
}

/** Opens the screen of the step. One that this version of the app does not know has no row. */
export function StepRow({ step: { id, is_completed: isDone }, isFirst, navigation }: StepRowProps) {
  const { i18n } = serviceLocator;
  const step = onboardingSteps[id];
  if (!step) return null;

  const open = () => {
    if (step.screen === 'VerifyEmail' && isDone) {
      showNotification(i18n.t('emailConfirm.alreadyConfirmed'));
    } else {
      navigation.navigate(step.screen);
    }
  };
  return (
    <MenuItem
      icon={isDone ? 'check' : undefined}
      iconColor="Link"
      noBorderTop={!isFirst}
      onPress={open}
      title={i18n.t(step.title)}
      titleStyle={isDone ? styles.done : styles.open}
    />
  );
}
