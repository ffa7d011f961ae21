import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { Spacer } from '@/kit/layout/Spacer';
import { MenuItem } from '@/kit/menus/MenuItem';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { B1 } from '@/kit/typography/texts';

const CODE_LENGTH = 6;

/** Leaves the account with its password alone. */
export default observer(function DisableTFA({ navigation, route }: RouteScreenProps<'DisableTFA'>) {
  const { i18n } = serviceLocator;
  const { store, password } = route.params;

  const disable = () =>
    store.disable2fa(password, () => {
      navigation.popTo('TwoFactorAuthSettingsScreen');
      showNotification(i18n.t('settings.TFADisabled'));
    });

  return (
    <Screen>
      {store.loading ? (
        <CenteredLoading />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled">
          <B1 color="secondary" horizontal="L" vertical="XL">
            {i18n.t('settings.TFADisableDesc', { TENANT })}
          </B1>
          {store.appAuthEnabled && (
            <InputContainer
              autoComplete="one-time-code"
              autofocus
              keyboardType="number-pad"
              onChangeText={store.setAppCode}
              placeholder={i18n.t('settings.TFAEnterCode')}
              value={store.appCode}
            />
          )}
          {(store.smsAuthEnabled || store.appCode.length === CODE_LENGTH) && (
            <Spacer top="XXL">
              <MenuItem noIcon onPress={disable} title={i18n.t('settings.TFADisableYes')} />
            </Spacer>
          )}
        </ScrollView>
      )}
    </Screen>
  );
});
