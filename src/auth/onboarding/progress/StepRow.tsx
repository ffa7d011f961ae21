/*
 * Draws one onboarding step as a menu row, struck through and ticked when done. A press normally
 * opens the step's screen, done or not; a confirmed email address is the exception.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import type { OnboardingStep } from './onboardingSteps';

const styles = themedStyleSheet({
  open: ['colorPrimaryText'],
  done: ['colorSecondaryText', { textDecorationLine: 'line-through' }],
});

interface StepRowProps {
  step: OnboardingStep;
  isDone: boolean;
  /**
   * The first row keeps its top border; the others go without, so that two borders do not meet
   * between rows.
   */
  isFirst: boolean;
  navigation: AppNavigation;
}

/** Opens the screen of the step. */
export function StepRow({ step, isDone, isFirst, navigation }: StepRowProps) {
  const { i18n } = serviceLocator;
  const open = () => {
    // There is nothing left to do on that screen, so a notification answers instead.
    if (step.screen === 'VerifyEmail' && isDone) {
      showNotification(i18n.t('emailConfirm.alreadyConfirmed'));
    } else if (step.screen === 'Compose') {
      // Has a branch of its own because this route is given parameters.
      navigation.navigate('Compose', { mode: 'text' });
    } else {
      navigation.navigate(step.screen);
    }
  };
  return (
    <MenuItem
      icon={isDone ? 'checkmark' : undefined}
      iconColor="Link"
      noBorderTop={!isFirst}
      onPress={open}
      title={i18n.t(step.title)}
      titleStyle={isDone ? styles.done : styles.open}
    />
  );
}
