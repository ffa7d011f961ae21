/*
 * Fetches a secret for the member to enter in an authenticator app, then sends the code that the
 * app shows for it. The store holds the secret, the code and the loading flag; the header button
 * and the keyboard's submit key share one submit function. A proved code leads on to the recovery
 * code, while a wrong one leaves the member here.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useLayoutEffect } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { openScreen } from '@/frame/links/openScreen';
import { whenAppIsOpen } from '@/frame/navigation/readiness';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { useSaveButton } from '@/kit/buttons/useSaveButton';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Spacer } from '@/kit/layout/Spacer';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { FormScrollView } from '@/kit/screens/FormScrollView';
import { Screen } from '@/kit/screens/Screen';
import { B1, H3 } from '@/kit/typography/texts';
import { CopyRow } from './CopyRow';

/** Connects an authenticator app: it learns the secret and proves it with a code. */
export default observer(function VerifyAuthAppScreen({
  navigation,
  route,
}: RouteScreenProps<'VerifyAuthAppScreen'>) {
  const { i18n } = serviceLocator;
  // Must be unlocked with the password already, since the secret is asked for at once.
  const { store } = route.params;
  const close = useCloseOnce();
  // Starts before the first paint. With an ordinary effect the form could flash up first, with its
  // button to try again, while there is no secret.
  useLayoutEffect(() => void store.fetchSecret(), [store]);

  // The code is read from the store when the function is called, so it need not be a dependency,
  // and typing does not create a new function.
  const submit = useCallback(() => {
    // Only an empty code is stopped here. Any other, even '12', goes to the store, and its being
    // wrong comes out there.
    if (!store.appCode) {
      showNotification("You must enter the your authentication app's code", 'warning');
      return;
    }
    // The callback waits for a code that has been accepted, and two submissions at once still call
    // it a single time.
    void store.submitCode(() => {
      // This is enough while the screen is still in place. Where close() reports that it had
      // nothing to close, the code is opened by its full path instead.
      navigation.navigate('RecoveryCodesScreen', { store });
      // There is no way back here: whoever began anew would get another recovery code.
      if (close()) return;
      // It shows only this once, also to whoever has left the settings or the account meanwhile.
      void whenAppIsOpen().then(() =>
        openScreen({ path: ['More', 'RecoveryCodesScreen'], type: 'navigate', params: { store } }),
      );
    });
  }, [close, navigation, store]);
  // Without a secret there is nothing a code could prove, so the button is disabled, and the
  // input's submit key does nothing in that case either.
  useSaveButton(navigation, {
    disabled: store.loading || !store.secret,
    onPress: submit,
    text: i18n.t('continue'),
  });

  return (
    <Screen>
      {store.loading ? (
        <CenteredLoading />
      ) : (
        <FormScrollView>
          <Spacer space="L">
            <H3 accessibilityRole="header" font="medium">
              {i18n.t('settings.TFAVerifyTitle')}
            </H3>
            <B1 color="secondary" vertical="L">
              {i18n.t('settings.TFAVerifyDesc')}
            </B1>
            {store.secret ? (
              <CopyRow onCopy={store.copySecret}>
                <B1 selectable font="medium">
                  {store.secret}
                </B1>
              </CopyRow>
            ) : (
              <LegacyButton action onPress={store.fetchSecret} text={i18n.t('tryAgain')} />
            )}
          </Spacer>
          <InputContainer
            autoComplete="one-time-code"
            onChangeText={store.setAppCode}
            onSubmitEditing={store.secret ? submit : undefined}
            placeholder={i18n.t('settings.TFAEnterCode')}
            value={store.appCode}
          />
        </FormScrollView>
      )}
    </Screen>
  );
});
