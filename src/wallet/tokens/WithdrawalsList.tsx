/*
 * Shows the withdrawals in a rounded box under a row of column titles. OffsetList is given the
 * endpoint and the key of the entries in its reply, and each entry is drawn by WithdrawalEntry.
 */
import type { ListRenderItem } from '@shopify/flash-list';

import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { OffsetList } from '@/kit/lists/OffsetList';
import { B2 } from '@/kit/typography/texts';
import { Empty } from '../shared/Empty';
import { type Withdrawal, WithdrawalEntry } from './WithdrawalEntry';

/**
 * Each title takes an equal share, like the three flex columns of WithdrawalEntry, which keeps
 * titles above their values. The hidden overflow cuts the rows off at the rounded corners.
 */
const styles = themedStyleSheet({
  box: ['bgPrimaryBackground', { borderRadius: 5, overflow: 'hidden' }],
  header: ['borderBottom1x', 'bcolorPrimaryBorder'],
  column: [{ flex: 1 }],
});

/** The member's requests to move tokens onto the chain. */
export const WithdrawalsList = () => (
  <Column containerStyle={styles.box} flex>
    <OffsetList<Withdrawal & { urn?: string }>
      ListEmptyComponent={Empty}
      endpointData="withdrawals"
      fetchEndpoint="api/v3/rewards/withdrawals"
      header={
        <Row containerStyle={styles.header} horizontal="L" spacingType="padding" vertical="M">
          {['TXID', 'Amount', 'Status'].map((title) => (
            <B2 key={title} color="secondary" style={styles.column}>
              {title}
            </B2>
          ))}
        </Row>
      }
      renderItem={renderWithdrawal}
    />
  </Column>
);

/**
 * Being outside the component it stays the same function between renders. It may stand below its
 * use, since it is read when the list renders, after the module has run.
 */
const renderWithdrawal: ListRenderItem<Withdrawal> = ({ item }) => (
  <WithdrawalEntry withdrawal={item} />
);
