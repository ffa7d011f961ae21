/*
 * Shows the price and duration of a boost in a chip, its status beside it and, for a boosted
 * offer, the member it was made to. The values come straight from the observed boost model, so a
 * changed status shows without a reload. Texts are picked as translation keys first and filled in
 * by `t` when drawn.
 */
import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { AppNavigation } from '@/frame/navigation/routes';
import { getColor } from '@/kit/buttons/getColor';
import { openChannel } from '@/kit/channels/openChannel';
import { Icon } from '@/kit/icons/Icon';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { B2 } from '@/kit/typography/texts';
import { UserModel } from '@/models/entities/UserModel';
import { BoostPaymentMethod, BoostStatus } from '../boostEnums';
import { useTranslation } from '../useTranslation';
import type { BoostProps } from './Boost';
import type { BoostModel } from './BoostModel';

const styles = themedStyleSheet({
  row: [{ flexWrap: 'wrap', columnGap: 12, rowGap: 4 }],
  chip: ['bgLink', { borderRadius: 20, paddingHorizontal: 12, paddingVertical: 4 }],
  status: [{ flexShrink: 1 }],
});

/**
 * The map is partial: a status without an entry makes `getStatus` return an empty string, and the
 * chip then stands alone.
 */
const STATUS_LABELS: Partial<Record<BoostStatus, string>> = {
  [BoostStatus.PENDING]: 'Pending',
  [BoostStatus.APPROVED]: 'Approved',
  [BoostStatus.REJECTED]: 'Rejected',
  [BoostStatus.REFUND_IN_PROGRESS]: 'Refund in Progress',
  [BoostStatus.REFUND_PROCESSED]: 'Refund Completed',
  [BoostStatus.FAILED]: 'Failed',
  [BoostStatus.REPORTED]: 'Reported',
  [BoostStatus.PENDING_ONCHAIN_CONFIRMATION]: 'Pending on-chain confirmation',
  [BoostStatus.COMPLETED]: 'Completed',
  [BoostStatus.CANCELLED]: 'Cancelled',
};

/** What was paid for how long, and where the boost stands. */
export const BoostHeader = observer(function BoostHeader({ boost }: BoostProps) {
  const t = useTranslation();
  const { payment_method, payment_amount: amount, duration_days: duration } = boost;
  // The amount already covers the whole duration, so nothing is multiplied: 50 in cash for 5 days
  // reads "$50 over 5 days". Any other payment method is counted in tokens.
  const budget =
    payment_method === BoostPaymentMethod.cash
      ? '${{amount}} over {{duration}} days'
      : '{{amount}} tokens over {{duration}} days';
  return (
    <>
      <Row align="centerStart" containerStyle={styles.row} horizontal="L" vertical="M">
        <View style={styles.chip}>
          <B2 color={getColor({ theme: serviceLocator.styles.theme }).textColor} font="medium">
            {t(budget, { amount, duration })}
          </B2>
        </View>
        <B2 color="secondary" containerStyle={styles.status}>
          {t(getStatus(boost))}
        </B2>
      </Row>
      <SupervelmTarget boost={boost} />
    </>
  );
});

/**
 * A running boost tells when it ends instead of its label. The end is the approval time, in
 * seconds, plus the booked days: approved two days ago for 5 days gives "Ends: in 3 days". An
 * approved boost without that time falls back to "Approved".
 */
function getStatus({ boost_status, approved_timestamp, duration_days }: BoostModel): string {
  if (boost_status === BoostStatus.APPROVED && approved_timestamp) {
    return `Ends: ${dayjs.unix(approved_timestamp).add(duration_days, 'day').fromNow()}`;
  }
  return STATUS_LABELS[boost_status] ?? '';
}

/** Whom a boosted offer for a paid reply was made to. */
function SupervelmTarget({ boost }: BoostProps) {
  const t = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const offer = boost.entity?.supervelm as { receiver_user?: object } | null | undefined;
  // Most of the work is skipped for a boost without such an offer. The return has to stay below
  // the hooks, which React needs to run in the same order on every draw.
  if (!offer?.receiver_user) return null;
  // The receiver comes as a plain record; the model made from it serves both the name and the
  // channel that a tap opens.
  const receiver = UserModel.checkOrCreate(offer.receiver_user);
  return (
    <Row align="centerStart" bottom="M" horizontal="L">
      <Icon name="supervelm" right="XS" size="tiny" />
      <B2
        color="secondary"
        onPress={() => openChannel(navigation, { guid: receiver.guid, entity: receiver })}
      >
        {t('Supervelm to @{{user}}', { user: receiver.username })}
      </B2>
    </Row>
  );
}
