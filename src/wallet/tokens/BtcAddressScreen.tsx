/*
 * Lets the member edit a Bitcoin address and saves it through the wallet store. The text lives in
 * the state of the screen, starting from the stored address, and the save button in the navigation
 * sends it off. While that runs a loading sign replaces the input. Success closes the screen;
 * otherwise a warning shows and the input returns with the text as typed.
 */
import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { useSaveButton } from '@/kit/buttons/useSaveButton';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { InputContainer } from '@/kit/inputs/InputContainer';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { Screen } from '@/kit/screens/Screen';
import { useStores } from '@/models/stores/useStores';
import { LoadGuard } from '@/network/sessions/accountBoundary';

/** Where the member is paid in Bitcoin. */
export default function BtcAddressScreen({
  navigation,
  route,
}: RouteScreenProps<'BtcAddressScreen'>) {
  const { i18n } = serviceLocator;
  const { wallet } = useStores();
  // A store passed along the route comes before the shared one, so the address is saved where it
  // was read.
  const store = route.params?.walletStore ?? wallet;
  const [address, setAddress] = useState(store.wallet.btc.address ?? '');
  const [isSaving, setSaving] = useState(false);

  // The member may have left meanwhile.
  const close = useCloseOnce();
  const save = useSingleTap(async () => {
    // Has to start before the request, as it is asked afterwards whether the account is still the
    // same.
    const isSameAccount = new LoadGuard().start();
    setSaving(true);
    const isSaved = await store.setBtcAccount(address);
    // After a change of account the result belongs to someone else's session: neither a warning
    // nor closing may follow.
    if (!isSameAccount()) return;
    setSaving(false);
    if (isSaved) close();
    else showNotification(i18n.t('wallet.bitcoins.error'), 'warning', 3000);
  });
  useSaveButton(navigation, { onPress: save });

  return (
    <Screen>
      {isSaving ? (
        <CenteredLoading />
      ) : (
        <InputContainer
          autoCorrect={false}
          onChangeText={setAddress}
          placeholder={i18n.t('wallet.bitcoins.add')}
          selectTextOnFocus
          testID="btcAddressInput"
          value={address}
        />
      )}
    </Screen>
  );
}
