/*
 * Shows two lines of text and a button that runs the store's `sendEmail` again for the name it
 * already holds. A press within ten seconds of the last mail only brings a notice.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { FormButton } from '../../FormButton';
import type { ResetPasswordStore } from './createResetPasswordStore';
import { StepText } from './StepText';

/** The mail with the link is on its way. */
export function EmailSended({ store }: { store: ResetPasswordStore }) {
  // No observer is needed, as nothing read here changes.
  const { i18n } = serviceLocator;
  return (
    <>
      <StepText>{i18n.t('auth.emailSent')}</StepText>
      <StepText>{i18n.t('auth.followInstuctions')}</StepText>
      <FormButton
        horizontal="XXL"
        onPress={store.sendEmail}
        spinner
        testID="sendAgainButton"
        type="action"
        vertical="L2"
      >
        {i18n.t('auth.sendAgain')}
      </FormButton>
    </>
  );
}
