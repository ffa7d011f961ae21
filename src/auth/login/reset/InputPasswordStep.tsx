/*
 * Takes the new password and hands it to the store, which checks it, has the server set it and
 * then signs in. Every change of the text goes to `setPassword`, and both the keyboard's send key
 * and the button run `submit`. The screen closes only when the reset is answered with true.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { PasswordInput } from '@/kit/inputs/PasswordInput';
import { Spacer } from '@/kit/layout/Spacer';
import { B1 } from '@/kit/typography/texts';
import { FormButton } from '../../FormButton';
import type { ResetPasswordStore } from './createResetPasswordStore';
import { StepText } from './StepText';

// The rules for the password show here, above its field.
const styles = StyleSheet.create({ intro: { minHeight: 150, justifyContent: 'center' } });

interface InputPasswordStepProps {
  store: ResetPasswordStore;
  close: () => void;
}

/** The new password, for whoever came by the link in the mail. */
export const InputPasswordStep = observer(function InputPasswordStep({
  store,
  close,
}: InputPasswordStepProps) {
  // Renamed, because `styles` is already the sheet above.
  const { i18n, styles: theme } = serviceLocator;
  // The send key is not held back by the button's `disabled`, so the checks that count are those
  // in `resetPassword`. It answers false for a refused or failed reset, and also while one is
  // running; the form then stays with what was typed.
  const submit = async () => {
    // Until then it keeps the app from asking for the password that has just been changed.
    if (await store.resetPassword()) close();
  };
  return (
    <>
      <View style={styles.intro}>
        <StepText>{i18n.t('auth.newPassword')}</StepText>
        <B1 align="center" font="medium">
          {store.account}
        </B1>
      </View>
      <Spacer bottom="XXL">
        <PasswordInput
          autoComplete="new-password"
          autofocus
          onBlur={store.blur}
          onChangeText={store.setPassword}
          onFocus={store.focus}
          onSubmitEditing={() => void submit()}
          returnKeyType="send"
          showValidator={store.focused && store.password !== ''}
          testID="passwordInput"
          tooltipBackground={theme.getColor('TertiaryBackground')}
          value={store.password}
        />
      </Spacer>
      <FormButton
        disabled={!store.password}
        horizontal="XXL"
        loading={store.sending}
        onPress={submit}
        testID="continueButton"
        top="XL2"
        type="action"
      >
        {i18n.t('continue')}
      </FormButton>
    </>
  );
});
