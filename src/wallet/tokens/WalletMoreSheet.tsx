/*
 * Draws a button that opens a bottom sheet with up to two actions: going to the withdrawal screen,
 * which depends on ONCHAIN_ENABLED, and copying the wallet's address, which depends on a connected
 * wallet. The address is worked out at each render from the wallet store and the on-chain store,
 * and decides both whether the copy item shows and, with the flag off, whether there is a button
 * at all. The sheet is opened and closed through a ref, not through state.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';

import { ONCHAIN_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { AppNavigation } from '@/frame/navigation/routes';
import { IconButton } from '@/kit/icons/IconButton';
import { BottomSheetButton } from '@/kit/sheets/BottomSheetButton';
import { BottomSheetMenuItem } from '@/kit/sheets/BottomSheetMenuItem';
import { BottomSheetModal, type BottomSheetModalControls } from '@/kit/sheets/BottomSheetModal';
import { setClipboard } from '@/platform/clipboard';
import type { WalletStore } from '../createWalletStore';
import { isConnected, type UniqueOnchainStore } from './useUniqueOnchain';

interface WalletMoreSheetProps {
  onchain: UniqueOnchainStore;
  walletStore: WalletStore;
}

/** A button with what can be done with the on-chain wallet; nothing without one. */
export const WalletMoreSheet = observer(function WalletMoreSheet({
  onchain,
  walletStore,
}: WalletMoreSheetProps) {
  const { i18n } = serviceLocator;
  const navigation = useNavigation<AppNavigation>();
  // Null until the sheet is mounted, hence the optional calls on it.
  const sheet = useRef<BottomSheetModalControls>(null);
  const close = () => sheet.current?.dismiss();

  // The balances and the connection are asked for apart: either may be there first.
  const address = isConnected(onchain)
    ? walletStore.wallet.receiver.address || onchain.result?.address
    : undefined;
  // Has to stay below the hooks, which must run in the same order at each render. With the flag
  // on, the button shows even without an address, and the sheet then offers just the transfer;
  // with the flag off and no address there would be nothing to offer.
  if (!ONCHAIN_ENABLED && !address) return null;
  return (
    <>
      <IconButton
        accessibilityLabel={i18n.t('wallet.walletActions')}
        left="S"
        name="more"
        onPress={() => sheet.current?.present()}
      />
      <BottomSheetModal ref={sheet} accessibilityLabel={i18n.t('wallet.walletActions')}>
        {ONCHAIN_ENABLED && (
          <BottomSheetMenuItem
            iconName="arrow-right"
            iconType="material-community"
            onPress={() => {
              // The sheet goes first, so that it does not stay open over the withdrawal screen.
              close();
              navigation.navigate('WalletWithdrawal');
            }}
            title={i18n.t('wallet.transferToOnchain')}
          />
        )}
        {address && (
          <BottomSheetMenuItem
            iconName="content-copy"
            iconType="material-community"
            onPress={() => {
              close();
              // The address of the render that drew this item. The item exists just while there is
              // one, so an empty text is never copied.
              setClipboard(address);
              showNotification(i18n.t('wallet.addressCopied'), 'success');
            }}
            title={i18n.t('copyToClipboard')}
          />
        )}
        <BottomSheetButton onPress={close} text={i18n.t('cancel')} />
      </BottomSheetModal>
    </>
  );
});
