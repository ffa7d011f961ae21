/*
 * Shows the number that the code went to, a field for the code and a button that confirms it. It
 * keeps no state: text, error and progress live in the validation store, and the keyboard's submit
 * key and the button run the same action.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { useIgnoredBackButton } from '../useIgnoredBackButton';
import { usePhoneValidationStore } from './PhoneValidationProvider';
import { StepButton } from './StepButton';

const styles = themedStyleSheet({
  sent: ['colorPrimaryText', 'fontLM', 'textCenter', 'marginBottom8x'],
});

/** Asks for the code that was sent to the phone. */
export const ConfirmationCodeStep = observer(function ConfirmationCodeStep() {
  const { i18n } = serviceLocator;
  // Being an observer, the component renders again when the fields it reads here change. The
  // store's methods are handed over bare, so they have to work without their object.
  const store = usePhoneValidationStore();
  useIgnoredBackButton();
  return (
    <>
      <MText style={styles.sent}>{`${i18n.t('onboarding.codeSent')} ${store.phone}`}</MText>
      <InputContainer
        autoComplete="one-time-code"
        autofocus
        error={store.error}
        keyboardType="numeric"
        onChangeText={store.setCode}
        onSubmitEditing={store.confirmAction}
        placeholder={i18n.t('onboarding.confirmationCode')}
        value={store.code}
      />
      <StepButton loading={store.inProgress} onPress={store.confirmAction}>
        {i18n.t('confirm')}
      </StepButton>
    </>
  );
});
