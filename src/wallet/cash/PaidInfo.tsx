import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Column } from '@/kit/layout/Column';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';
import { B1 } from '@/kit/typography/texts';
import type { WalletStore } from '../createWalletStore';
import { toDollars } from './toDollars';

const styles = themedStyleSheet({
  caption: ['colorSecondaryText', 'fontL'],
  line: ['borderTop', 'bcolorPrimaryBorder'],
});

/** What the member has earned in dollars, and how much of it was paid out. */
export const PaidInfo = observer(function PaidInfo({ walletStore }: { walletStore: WalletStore }) {
  const { i18n } = serviceLocator;
  const {
    loaded,
    pendingBalanceSplit: unpaid,
    totalPaidOutSplit: paid,
  } = walletStore.stripeDetails;
  const draw = (caption: string, amount: number, hasLine = false) => (
    <Column
      containerStyle={hasLine && styles.line}
      horizontal="L"
      spacingType="padding"
      vertical="M"
    >
      <MText style={styles.caption}>{caption}</MText>
      <B1 font="bold">{loaded ? `$${amount}` : '–'}</B1>
    </Column>
  );
  return (
    <ScrollView>
      {draw(i18n.t('wallet.unpaidEarnings'), toDollars(unpaid))}
      {draw(i18n.t('wallet.totalPaidout'), toDollars(paid), true)}
      {draw(i18n.t('wallet.alltime'), toDollars(unpaid, paid))}
    </ScrollView>
  );
});
