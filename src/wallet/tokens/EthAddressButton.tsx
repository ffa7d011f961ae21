/*
 * Shows the ether balance next to the state of the onchain connection, as one button. While the
 * connection loads, a spinner stands in its place and nothing can be pressed. After that the
 * second part has three forms: the shortened address when connected, an offer to reconnect when an
 * address is known, and an offer to connect when there is none. The press handler is the same for
 * each, so telling them apart is left to the caller.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { ActivityIndicator } from '@/kit/status/ActivityIndicator';
import { B2 } from '@/kit/typography/texts';
import type { WalletStore } from '../createWalletStore';
import { SegmentedButton } from '../shared/SegmentedButton';
import { toPlainText } from '../shared/toPlainText';
import { isConnected, type UniqueOnchainStore } from './useUniqueOnchain';

/**
 * Keeps room for the spinner, so that what stands around the button moves less when it appears.
 */
const styles = StyleSheet.create({ loading: { minHeight: 39, minWidth: 206 } });

interface EthAddressButtonProps {
  walletStore: WalletStore;
  onchain: UniqueOnchainStore;
  onPress: () => void;
}

/** The member's ether, and the address that holds it. */
export const EthAddressButton = observer(function EthAddressButton({
  walletStore,
  onchain,
  onPress,
}: EthAddressButtonProps) {
  const { i18n } = serviceLocator;
  const { eth, receiver } = walletStore.wallet;
  if (onchain.loading) {
    return (
      <Column align="centerBoth" containerStyle={styles.loading}>
        <ActivityIndicator size="small" />
      </Column>
    );
  }
  // An empty text counts as no address below, and can be sliced like any other.
  const address = receiver.address ?? '';
  return (
    <SegmentedButton
      childrenButton1={<B2 font="medium">{toPlainText(eth.balance)} ETH</B2>}
      childrenButton2={
        isConnected(onchain) ? (
          <B2 color="secondary">{`${address.slice(0, 6)}...${address.slice(-6)}`}</B2>
        ) : (
          <Row align="centerBoth">
            <B2>{i18n.t(address ? 'wallet.reconnect' : 'wallet.connect')} </B2>
            <Icon name="zuro-circle" size="tiny" />
          </Row>
        )
      }
      onPress={onPress}
    />
  );
});
