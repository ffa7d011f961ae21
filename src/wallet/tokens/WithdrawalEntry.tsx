/*
 * Draws one withdrawal as a row of three columns: the transaction with its date, the amount, and
 * the status. The link to the block explorer and the status are left out when the withdrawal has
 * none, but their columns keep their width, so rows stay aligned. Status looks its texts up in a
 * fixed table and puts the explanation into a popup behind the label.
 */
import { Pressable, StyleSheet } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Glyph } from '@/kit/icons/Glyph';
import { InfoPopup } from '@/kit/inputs/InfoPopup';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { B2, B3 } from '@/kit/typography/texts';
import { token } from '@/models/services/token';
import { blockExplorer } from '../../../build.config';
import { toPlainText } from '../shared/toPlainText';

const ICON_SIZE = 15;

/**
 * Keyed by the status as it comes with the withdrawal. The undefined in the type makes each lookup
 * deal with a status that is not listed.
 */
const STATUSES: Record<string, { label: string; explanation: string } | undefined> = {
  approved: {
    label: 'Approved',
    explanation: 'We’ve successfully paid out your withdrawal.',
  },
  pending: { label: 'Pending', explanation: 'Awaiting confirmation on blockchain' },
  pending_review: {
    label: 'In Review',
    explanation: 'Your transaction is in the queue and we’ll get to it ASAP.',
  },
  failed: {
    label: 'Failed',
    explanation: 'Something went wrong on the blockchain. Please resubmit.',
  },
  rejected: {
    label: 'Rejected',
    explanation: 'Following review your tokens are not available for withdrawl. TOS violation.',
  },
};

/**
 * The link style serves the status as well, which adds its own padding to it.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
  // As high as what stands beside it, for a finger.
  status: { paddingBottom: 20 },
});

export interface Withdrawal {
  /** Of the transaction on the chain, once there is one. */
  tx?: string;
  /** In seconds. */
  timestamp: number;
  /** In the smallest unit. */
  amount: number | string;
  /**
   * Without one the last column stays empty.
   */
  status?: string;
}

/** Tokens that left for the chain, or are about to. */
export function WithdrawalEntry({ withdrawal }: { withdrawal: Withdrawal }) {
  // The theme gets another name because styles already means the sheet of this module.
  const { i18n, resolve, styles: theme } = serviceLocator;
  const { tx, timestamp, amount, status } = withdrawal;
  // A hash such as 0x12ab89ef shows as 0x1...9ef, while the link carries all of it, encoded so
  // that a slash or question mark could not change the path. The date wants milliseconds: a
  // timestamp of 1700000000 is passed on as 1700000000000.
  return (
    <Row horizontal="L" vertical="M">
      <Column flex>
        {tx ? (
          <Pressable
            accessibilityRole="link"
            hitSlop={8}
            onPress={() => resolve('openURL').open(`${blockExplorer}tx/${encodeURIComponent(tx)}`)}
            style={styles.link}
          >
            <B2>{`${tx.slice(0, 3)}...${tx.slice(-3)}`}</B2>
            <Glyph color={theme.getColor('Icon')} name="external-link" size={ICON_SIZE} />
          </Pressable>
        ) : null}
        <B2 color="secondary">{i18n.date(timestamp * 1000, 'date')}</B2>
      </Column>
      <Column flex>
        <B2 right="S">
          {toPlainText(token(amount))} <B3 color="secondary">VELMS</B3>
        </B2>
      </Column>
      <Column flex>{status ? <Status status={status} /> : null}</Column>
    </Row>
  );
}

/** A press explains it. */
function Status({ status }: { status: string }) {
  // A status that is not in the table gets empty texts; without the fallback, taking undefined
  // apart would throw and the row could not be drawn.
  const { label, explanation } = STATUSES[status] ?? { label: '', explanation: '' };
  return (
    <InfoPopup info={explanation} isThemed style={[styles.link, styles.status]} width={250}>
      <B2>{label}</B2>
      <Glyph color={serviceLocator.styles.getColor('Icon')} name="info" size={ICON_SIZE} />
    </InfoPopup>
  );
}
