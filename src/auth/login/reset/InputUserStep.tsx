/*
 * Asks for the username and has the store send the mail with the link. Once that has worked the
 * store changes its step, and the screen puts the next one in place of this form.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { FormButton } from '../../FormButton';
import type { ResetPasswordStore } from './createResetPasswordStore';
import { StepText } from './StepText';

/** Who has forgotten the password. */
export const InputUserStep = observer(function InputUserStep({
  store,
}: {
  store: ResetPasswordStore;
}) {
  const { i18n } = serviceLocator;
  // The send key and the button both heed this. `rateLimited` is never set back, so after such a
  // refusal this form sends nothing more with the same store.
  const isReady = store.username !== '' && !store.rateLimited;
  return (
    <>
      <StepText>{i18n.t('auth.inputUser')}</StepText>
      <InputContainer
        autoComplete="username"
        autoCorrect={false}
        autofocus
        onChangeText={store.setUsername}
        onSubmitEditing={() => isReady && void store.sendEmail()}
        placeholder={i18n.t('auth.username')}
        returnKeyType="send"
        testID="usernameInput"
        value={store.username}
      />
      <FormButton
        disabled={!isReady}
        horizontal="XXL"
        loading={store.sending}
        onPress={store.sendEmail}
        testID="continueButton"
        top="XL2"
        type="action"
      >
        {i18n.t('continue')}
      </FormButton>
    </>
  );
});
