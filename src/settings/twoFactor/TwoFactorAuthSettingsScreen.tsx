/*
 * Loads which factors guard the account and offers to set up the authenticator app or to switch
 * the second factor off. The store is made here and travels in the route's parameters to the
 * screens that do the work, so their changes show here without another load. The way to them leads
 * through the password confirmation, which unlocks the store; coming back into focus locks it
 * again.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';

import { TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { LegacyButton } from '@/kit/buttons/LegacyButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { MenuItem } from '@/kit/menus/MenuItem';
import { Screen } from '@/kit/screens/Screen';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { B1, H3 } from '@/kit/typography/texts';
import { useRenewedSession } from '@/network/sessions/useRenewedSession';
import { createTwoFactorStore, type TwoFactorStore } from './createTwoFactorStore';
import { ItemTitle } from './ItemTitle';

/** Tells what guards the account besides its password, and leads to changing that. */
export default observer(function TwoFactorAuthSettingsScreen({
  navigation,
}: RouteScreenProps<'TwoFactorAuthSettingsScreen'>) {
  const { i18n } = serviceLocator;
  // The function itself is passed, not its result, so React calls it for the first rendering and
  // keeps that store. With a call in its place, a new store would be built at every rendering and
  // thrown away.
  const [store] = useState(createTwoFactorStore);
  // An effect may return nothing but a cleanup function, so void drops the promise.
  useEffect(() => void store.load(), [store]);
  // With a new session a load that failed is tried again, while one that succeeded is left alone.
  useRenewedSession(() => {
    if (store.loadError) void store.load();
  });

  // Runs at the first focus too, when the new store has no recovery code and so no toast appears.
  // The useCallback is needed: a new function at each rendering would make the effect run again
  // while the screen stays in focus.
  useFocusEffect(
    useCallback(() => {
      // The member comes from there by the button or by the way back.
      if (store.recoveryCode) showNotification(serviceLocator.i18n.t('settings.TFAEnabled'));
      // The counterpart of unlock below. It runs at each focus, so also when the member turns back
      // without having finished.
      store.lock();
    }, [store]),
  );

  // A quick second tap must not open the confirmation twice.
  const openAfterPassword = useSingleTap((screen: 'VerifyAuthAppScreen' | 'DisableTFA') =>
    navigation.navigate('PasswordConfirmation', {
      title: i18n.t('settings.TFA'),
      // The store is unlocked before the next screen opens, because VerifyAuthAppScreen asks for
      // its secret as soon as it is mounted.
      onConfirm: (password) => {
        store.unlock(password);
        navigation.navigate(screen, { store });
      },
    }),
  );

  return (
    <Screen scroll>
      <B1 color="secondary" horizontal="L" vertical="XL">
        {i18n.t('settings.TFAdescription', { TENANT })}
      </B1>
      {store.loaded ? (
        <Factors
          disable={() => openAfterPassword('DisableTFA')}
          setUpApp={() => openAfterPassword('VerifyAuthAppScreen')}
          store={store}
        />
      ) : store.loadError ? (
        <>
          <H3 align="center" bottom="L" font="regular">
            {i18n.t('cantReachServer')}
          </H3>
          <LegacyButton action onPress={store.load} text={i18n.t('tryAgain')} />
        </>
      ) : (
        <ActivityIndicator />
      )}
    </Screen>
  );
});

interface FactorsProps {
  store: TwoFactorStore;
  setUpApp: () => void;
  disable: () => void;
}

/**
 * An observer of its own, so it follows the store by itself. Setting up hangs on has2faEnabled and
 * not on the app alone: once a second factor is on, the first item can no longer be pressed and
 * the last one offers to switch off.
 */
const Factors = observer(function Factors({ store, setUpApp, disable }: FactorsProps) {
  const { appAuthEnabled, has2faEnabled } = store;
  return (
    <>
      <MenuItem
        onPress={has2faEnabled ? undefined : setUpApp}
        title={<ItemTitle isEnabled={appAuthEnabled} option="app" />}
      />
      {/* The network sends codes by mail to whoever has nothing else. */}
      {!appAuthEnabled && <MenuItem noBorderTop title={<ItemTitle isEnabled option="email" />} />}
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
