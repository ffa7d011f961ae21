/*
 * Shows one translated sentence, centred across the full width, for a list with nothing in it; it
 * takes no props.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';

const styles = themedStyleSheet({
  text: ['colorSecondaryText', 'fontXL', 'textCenter', 'padding4x', { width: '100%' }],
});

/** In the place of a ledger without movements. */
export const Empty = () => (
  <MText style={styles.text}>{serviceLocator.i18n.t('wallet.transactionsEmpty')}</MText>
);
