/*
 * Offers a menu entry that leads to the screen for the Bitcoin address. The entry is worded as an
 * update if the wallet has an address, and as a setup if not. Being an observer, it can change
 * that wording when the address in the store changes.
 */
import { observer } from 'mobx-react-lite';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { MenuSubtitle } from '@/kit/menus/MenuSubtitle';
import type { WalletStore } from '../createWalletStore';

const styles = themedStyleSheet({ group: ['borderBottomHair', 'bcolorPrimaryBorder'] });

interface ReceiverAddressesMenuProps {
  navigation: AppNavigation;
  /**
   * Goes along to the next screen, which would otherwise fall back to the shared wallet and might
   * edit another one.
   */
  walletStore: WalletStore;
}

/** Where the member is paid in other currencies. */
export const ReceiverAddressesMenu = observer(function ReceiverAddressesMenu({
  navigation,
  walletStore,
}: ReceiverAddressesMenuProps) {
  const { i18n } = serviceLocator;
  const { address } = walletStore.wallet.btc;
  return (
    <Column top="XXS">
      <MenuSubtitle>{i18n.t('wallet.receiverAddresses').toUpperCase()}</MenuSubtitle>
      <Column containerStyle={styles.group}>
        <MenuItem
          onPress={() => navigation.push('BtcAddressScreen', { walletStore })}
          title={i18n.t(address ? 'wallet.bitcoins.update' : 'wallet.bitcoins.setup')}
        />
      </Column>
    </Column>
  );
});
