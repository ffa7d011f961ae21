import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { MenuItem } from '@/kit/menus/MenuItem';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1 } from '@/kit/typography/texts';
import { createTwoFactorStore, type TwoFactorStore } from './createTwoFactorStore';
import { FactorOption } from './FactorOption';

/** Tells what guards the account besides its password, and leads to changing that. */
export default observer(function TwoFactorAuthSettingsScreen({
  navigation,
}: RouteScreenProps<'TwoFactorAuthSettingsScreen'>) {
  const { i18n } = serviceLocator;
  const [store] = useState(createTwoFactorStore);
  useEffect(() => void store.load(), [store]);

  const changeBy = (screen: 'VerifyAuthAppScreen' | 'DisableTFA') => () =>
    navigation.navigate('PasswordConfirmation', {
      title: i18n.t('settings.TFA'),
      onConfirm: (password) => navigation.navigate(screen, { store, password }),
    });

  return (
    <Screen scroll>
      <B1 color="secondary" horizontal="L" vertical="XL">
        {i18n.t('settings.TFAdescription', { TENANT })}
      </B1>
      {store.loaded ? (
        <Factors
          disable={changeBy('DisableTFA')}
          setUpApp={changeBy('VerifyAuthAppScreen')}
          store={store}
        />
      ) : store.loadError ? (
        <ErrorLoading message={i18n.t('cantReachServer')} tryAgain={store.load} />
      ) : (
        <CenteredLoading />
      )}
    </Screen>
  );
});

interface FactorsProps {
  store: TwoFactorStore;
  setUpApp: () => void;
  disable: () => void;
}

const Factors = observer(function Factors({ store, setUpApp, disable }: FactorsProps) {
  const { appAuthEnabled, has2faEnabled } = store;
  return (
    <>
      <FactorOption
        isEnabled={appAuthEnabled}
        kind="app"
        onPress={has2faEnabled ? undefined : setUpApp}
      />
      {/* The network sends codes by mail to whoever has nothing else. */}
      {!appAuthEnabled && <FactorOption isEnabled kind="email" noBorderTop />}
      {has2faEnabled && (
        <MenuItem
          noBorderTop
          onPress={disable}
          title={serviceLocator.i18n.t('settings.TFADisable')}
        />
      )}
    </>
  );
});
