/*
 * Draws the strip above the token tabs: a pill with the member's balance, the menu button of
 * WalletMoreSheet and, where ONCHAIN_ENABLED is set, a second row with the address button.
 * Pressing the pill opens a popover with BalanceInfo for the same wallet store. No wallet data is
 * kept here: the balance is read from the store inside an observer, so a new one redraws the pill,
 * while connectWallet and the on-chain store are handed down unchanged.
 */
import { observer } from 'mobx-react-lite';
import { TouchableOpacity, useWindowDimensions } from 'react-native';

import { ONCHAIN_ENABLED } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { usePopover } from '@/kit/inputs/Popover';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import type { WalletStore } from '../createWalletStore';
import { VelmsTokens } from '../VelmsTokens';
import { BalanceInfo } from './BalanceInfo';
import { EthAddressButton } from './EthAddressButton';
import type { UniqueOnchainStore } from './useUniqueOnchain';
import { WalletMoreSheet } from './WalletMoreSheet';

const styles = themedStyleSheet({
  pill: [
    'bgPrimaryBorder',
    { borderRadius: 20, minHeight: 40, justifyContent: 'center', paddingHorizontal: 16 },
  ],
});

interface TokenTopBarProps {
  walletStore: WalletStore;
  connectWallet: () => void;
  onchain: UniqueOnchainStore;
}

/** How many tokens the member has; a press tells where they are. */
export const TokenTopBar = observer(function TokenTopBar({
  walletStore,
  connectWallet,
  onchain,
}: TokenTopBarProps) {
  // The pill takes panel.anchor as its ref and panel.render draws at the end of the column; both
  // have to come from this one call, or the popover would not belong to the pill.
  const panel = usePopover();
  // Read through the hook so that a rotation renders again with the new width: a window of 390
  // gives a popover of 370.
  const window = useWindowDimensions();
  return (
    <Column bottom="XXL" horizontal="M">
      <Row align={ONCHAIN_ENABLED ? 'centerStart' : 'centerBetween'}>
        <TouchableOpacity
          ref={panel.anchor}
          accessibilityRole="button"
          aria-expanded={panel.isOpen}
          onPress={panel.open}
          style={styles.pill}
          testID="TokenTopBar:balance"
        >
          <VelmsTokens value={walletStore.balance} />
        </TouchableOpacity>
        <WalletMoreSheet onchain={onchain} walletStore={walletStore} />
      </Row>
      {ONCHAIN_ENABLED && (
        <Row top="M">
          <EthAddressButton onPress={connectWallet} onchain={onchain} walletStore={walletStore} />
        </Row>
      )}
      {panel.render({
        backgroundColor: serviceLocator.styles.getColor('SecondaryBackground'),
        children: <BalanceInfo walletStore={walletStore} />,
        height: 200,
        overlayColor: '#00000015',
        width: window.width - 20,
      })}
    </Column>
  );
});
