/*
 * Draws two amounts from the wallet's stripeDetails side by side in one segmented button, the
 * unpaid one first. A press on it is handed to the parent, which decides what opens. As an
 * observer it draws again when the details arrive or change.
 */
import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { B2 } from '@/kit/typography/texts';
import type { WalletStore } from '../createWalletStore';
import { SegmentedButton } from '../shared/SegmentedButton';
import { toDollars } from './toDollars';

interface PaidButtonProps {
  walletStore: WalletStore;
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** What the member is still to get, and what was paid out. */
export const PaidButton = observer(function PaidButton({
  walletStore,
  onPress,
  containerStyle,
}: PaidButtonProps) {
  const { i18n } = serviceLocator;
  const { loaded, pendingBalanceSplit, totalPaidOutSplit } = walletStore.stripeDetails;
  // Until the details are loaded a dash stands in for the amount, as a zero would read like a real
  // balance.
  const draw = (label: string, amount: number) => (
    <B2 color="secondary">
      {`${label} `}
      <B2 font="medium">{loaded ? toDollars(amount) : '–'}</B2>
    </B2>
  );
  return (
    <SegmentedButton
      childrenButton1={draw(i18n.t('wallet.unpaid'), pendingBalanceSplit)}
      childrenButton2={draw(i18n.t('wallet.total'), totalPaidOutSplit)}
      containerStyle={containerStyle}
      onPress={onPress}
    />
  );
});
