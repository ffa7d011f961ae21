/*
 * Shows the stored address in a field and saves a changed one after the password has been
 * confirmed. The header button opens the password screen, whose callback runs save, which in turn
 * calls changeEmail. The typed text is kept apart from the fetched address, so loading and saving
 * do not overwrite it.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useSaveButton } from '@/kit/buttons/useSaveButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { DismissKeyboard } from '@/kit/controls/DismissKeyboard';
import { getEmailError } from '@/kit/inputs/getEmailError';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1 } from '@/kit/typography/texts';
import { useApiFetch } from '@/network/rest/useApiFetch';
import type { AccountSettings } from '@/network/settings/SettingsApiService';
import { showAlert } from '@/platform/alert';

const styles = themedStyleSheet({ form: ['flexContainer', 'paddingTop3x'] });

/** The address of the account. Its member proves by a code that a new one is theirs. */
export default observer(function SettingsEmailScreen({
  navigation,
}: RouteScreenProps<'SettingsEmail'>) {
  const { i18n } = serviceLocator;
  // Reduces the settings reply to the address alone, so the result is a plain string once loaded
  // and undefined before.
  const stored = useApiFetch<string, { channel: AccountSettings }>('api/v1/settings', {
    updateState: ({ channel }) => channel.email,
  });
  const [typed, setTyped] = useState<string>();
  const [isChanged, setChanged] = useState(false);
  const [isSaving, setSaving] = useState(false);
  // Typed text wins even when it is empty: after clearing the field, '' stays '' and the stored
  // address does not jump back in.
  const email = typed ?? stored.result ?? '';

  const save = async () => {
    // An invalid address is not sent; the field already shows the reason.
    if (getEmailError(email)) return;
    setSaving(true);
    try {
      await changeEmail(email);
    } catch (failure) {
      // Failures that were already told, such as an address to confirm first, get no alert on top.
      if (!isHandled(failure)) showAlert(i18n.t('error'), i18n.t('settings.errorSaving'));
    }
    setSaving(false);
    setChanged(false);
  };
  const confirmPassword = useSingleTap(() =>
    navigation.navigate('PasswordConfirmation', {
      title: i18n.t('auth.confirmpassword'),
      // Save deals with its own failures, so its promise can be let go.
      onConfirm: () => void save(),
    }),
  );
  useSaveButton(navigation, { disabled: !isChanged || isSaving, onPress: confirmPassword });

  // The form is replaced by the loading sign during a save too. The typed text lives in this
  // component, not in the field, and so is there when the form returns.
  return (
    <Screen>
      {stored.error ? (
        <ErrorLoading
          message={i18n.t('cantLoad')}
          tryAgain={() => void stored.fetch().catch(() => undefined)}
        />
      ) : stored.result === undefined || isSaving ? (
        <CenteredLoading />
      ) : (
        <DismissKeyboard style={styles.form}>
          <InputContainer
            autoComplete="email"
            autoCorrect={false}
            error={getEmailError(email)}
            keyboardType="email-address"
            onChangeText={(text) => {
              setTyped(text);
              setChanged(text !== email);
            }}
            placeholder={i18n.t('settings.currentEmail')}
            selectTextOnFocus
            testID="emailScreenInput"
            value={email}
          />
          {typed !== undefined && (
            <B1 align="center" color="secondary" horizontal="L" top="L">
              {i18n.t('emailConfirm.confirmNote')}
            </B1>
          )}
        </DismissKeyboard>
      )}
    </Screen>
  );
});

async function changeEmail(email: string): Promise<void> {
  const { resolve, session } = serviceLocator;
  // Taken before the request, so the flag below is set on the member who asked for the change,
  // whoever is signed in when the answer comes.
  const member = session.getUser();
  await resolve('settingsApi').changeEmail(email);
  // Reached only once the server has accepted the address; a refusal throws before this and leaves
  // the member as they were.
  member.setEmailConfirmed(false);
  // Whoever has registered in this run is led back to the first steps, which ask for the code.
  if (!resolve('auth').justRegistered) void member.confirmEmailCode();
}
