import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Spacer } from '@/kit/layout/Spacer';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { B1, H3 } from '@/kit/typography/texts';
import { CopyRow } from './CopyRow';
import { useContinueButton } from './useContinueButton';

/** Connects an authenticator app: it learns the secret and proves it with a code. */
export default observer(function VerifyAuthAppScreen({
  navigation,
  route,
}: RouteScreenProps<'VerifyAuthAppScreen'>) {
  const { i18n } = serviceLocator;
  const { store } = route.params;
  useEffect(() => void store.fetchSecret(), [store]);

  const submit = useCallback(() => {
    if (store.appCode) {
      void store.submitCode(() => navigation.navigate('RecoveryCodesScreen', { store }));
    } else {
      showNotification("You must enter the your authentication app's code", 'warning');
    }
  }, [navigation, store]);
  useContinueButton(navigation, submit);

  return (
    <Screen>
      {store.loading ? (
        <CenteredLoading />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled">
          <Spacer space="L">
            <H3 accessibilityRole="header" font="medium">
              {i18n.t('settings.TFAVerifyTitle')}
            </H3>
            <B1 color="secondary" vertical="L">
              {i18n.t('settings.TFAVerifyDesc')}
            </B1>
            <CopyRow onCopy={store.copySecret}>
              <B1 selectable font="medium">
                {store.secret}
              </B1>
            </CopyRow>
          </Spacer>
          <InputContainer
            autoComplete="one-time-code"
            onChangeText={store.setAppCode}
            onSubmitEditing={submit}
            placeholder={i18n.t('settings.TFAEnterCode')}
            value={store.appCode}
          />
        </ScrollView>
      )}
    </Screen>
  );
});
