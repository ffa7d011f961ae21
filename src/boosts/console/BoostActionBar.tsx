/*
 * Renders the foot of a boost card according to its status: figures for an approved or completed
 * boost, a revoke button for a pending one, and nothing for the rest. The bar is an observer, so
 * when a revoke changes `boost_status` on the model, the bar draws itself again and the button
 * goes away.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { formatAmount } from '@/kit/controls/formatAmount';
import { confirm } from '@/kit/sheets/Confirm';
import { B2 } from '@/kit/typography/texts';
import { BoostPaymentMethod, BoostStatus } from '../boostEnums';
import { useTranslation } from '../useTranslation';
import type { BoostProps } from './Boost';

const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', padding: 16, rowGap: 8 },
  cell: { width: '33.33%', paddingRight: 8 },
});

/** What a boost has brought so far; a boost that still waits can be taken back. */
export const BoostActionBar = observer(function BoostActionBar({ boost }: BoostProps) {
  switch (boost.boost_status) {
    case BoostStatus.APPROVED:
    case BoostStatus.COMPLETED:
      return <Results boost={boost} />;
    case BoostStatus.PENDING:
      return <RevokeButton boost={boost} />;
    // A boost that was just revoked lands here too, as `BoostModel.revoke` sets it to
    // REFUND_IN_PROGRESS.
    default:
      return null;
  }
});

function Results({ boost }: BoostProps) {
  const t = useTranslation();
  const { created_timestamp, payment_amount, payment_method, summary } = boost;
  const { views_delivered: views, total_clicks: clicks } = summary ?? {};
  // Cost per thousand views: 50 paid for 2000 views gives 1000 * 50 / 2000 = 25. Without a summary
  // or with no views yet, the test on `views` avoids a division by zero and shows 0.
  const cpm = formatAmount(views ? (1000 * payment_amount) / views : 0);
  const columns = [
    [t('Start date'), dayjs.unix(created_timestamp).format('M/D/YY h:mma')],
    [t('Results'), `${views ?? ''} ${t('views')}`],
    [
      t('CPM'),
      t(payment_method === BoostPaymentMethod.cash ? '${{cpm}}' : '{{cpm}} tokens', { cpm }),
    ],
    ...(clicks ? [[t('Link clicks'), String(clicks)]] : []),
  ];
  return (
    <View style={styles.table}>
      {columns.map(([title, value]) => (
        <View key={title} style={styles.cell}>
          <B2 font="bold">{title}</B2>
          <B2 color="secondary">{value}</B2>
        </View>
      ))}
    </View>
  );
}

function RevokeButton({ boost }: BoostProps) {
  const t = useTranslation();
  const revoke = useSingleTap(async () => {
    const isSure = await confirm({
      title: t('Revoke boost'),
      description: t('Are you sure you want to revoke this boost?'),
    });
    if (!isSure) return;
    try {
      await boost.revoke();
    } catch (failure) {
      // `revoke` throws handled failures on to here as well; they get no second notice.
      if (isHandled(failure)) return;
      showNotification(t('Something went wrong while revoking boost'), 'danger');
    }
  }, boost);
  return (
    <Button horizontal="L" mode="outline" onPress={revoke} spinner vertical="L">
      {t('Revoke')}
    </Button>
  );
}
