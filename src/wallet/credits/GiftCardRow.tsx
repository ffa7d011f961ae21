/*
 * Shows a card in the list with its expiry, remaining balance and a way to its transactions. What
 * it shows is derived from the card's own numbers, with no further request.
 */
import { useNavigation } from '@react-navigation/native';

import type { AppNavigation } from '@/frame/navigation/routes';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { Link } from '@/kit/text/Link';
import { B1, B2 } from '@/kit/typography/texts';
import type { GetGiftCardsQuery } from '@/network/graphql/generated';
import { dateFormat } from './dates';
import { Logo } from './Logo';
import { useTranslation } from './useTranslation';

const styles = themedStyleSheet({
  row: ['borderBottom1x', 'bcolorPrimaryBorder'],
  tile: [
    'bgLink',
    'centered',
    { width: 141.6248, height: 86, borderRadius: 20, overflow: 'hidden' },
  ],
  used: [{ opacity: 0.25 }],
});

interface GiftCardRowProps {
  card: GetGiftCardsQuery['giftCards']['edges'][number]['node'];
}

/** A gift card, and what is left on it. */
export function GiftCardRow({ card }: GiftCardRowProps) {
  const t = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { guid, productId, amount, balance, expiresAt } = card;
  // `expiresAt` is in seconds and the clock in milliseconds: 1700000000 becomes 1700000000000
  // before the comparison. An expired card counts as used even with money left. This is worked out
  // on rendering, so a card that expires while on screen fades at the next render.
  const isUsed = balance === 0 || expiresAt * 1000 < Date.now();
  // Spending is inferred from the balance: 10 left of 10 means no transactions, 7 left of 10 means
  // there are some.
  const hasTransactions = balance !== amount;
  // Just the tile fades for a used card; the texts stay readable and the link still works. Without
  // transactions the link has no press handler and takes the role of plain text, so screen readers
  // do not announce a link that leads nowhere.
  return (
    <Row bottom="L" horizontal="XL">
      <Column containerStyle={[styles.tile, isUsed && styles.used]} right="L">
        <Logo />
      </Column>
      <Column containerStyle={styles.row} flex>
        <B1 font="bold">{t(productId)}</B1>
        <B2>{t('Expires {{date}}', { date: dateFormat(expiresAt) })}</B2>
        <Link
          accessibilityRole={hasTransactions ? 'link' : 'text'}
          decoration={false}
          onPress={
            hasTransactions
              ? () => navigation.navigate('CreditTransactions', { guid, expiresAt })
              : undefined
          }
        >
          {t(hasTransactions ? 'View Transactions' : 'No Transactions')}
        </Link>
        <Row align="centerBetween" bottom="S">
          <B1 font="bold">{t('Balance')}</B1>
          <B1 font="bold">${balance}</B1>
        </Row>
      </Column>
    </Row>
  );
}
