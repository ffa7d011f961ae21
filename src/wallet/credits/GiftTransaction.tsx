/*
 * Draws one entry of a gift card's ledger: the day on top, then an icon, what happened with the
 * time of day, and the amount. The sign of the amount decides whatever differs between entries,
 * from the icon and the text to the triangle and its colour. Since the triangle already tells the
 * direction, the number itself is shown without a sign.
 */
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { LogoAssets } from '@/kit/topbar/LogoAssets';
import { B1, B3 } from '@/kit/typography/texts';
import type { GetGiftCardTransactionsLedgerQuery } from '@/network/graphql/generated';
import { Image } from '@/platform/Image';
import { dateFormat, timeFormat } from './dates';
import { useTranslation } from './useTranslation';

/**
 * The radius of 15 is half the box of 30, which makes the border a full circle. The box keeps its
 * size without the circle, so the texts of credits and spendings line up.
 */
const styles = themedStyleSheet({
  icon: ['centered', { width: 30, height: 30 }],
  circle: ['bgWhite', 'bcolorPrimaryBorder', { borderWidth: 1, borderRadius: 15 }],
  logo: [{ width: 18, height: 18 }],
});

interface GiftTransactionProps {
  transaction: GetGiftCardTransactionsLedgerQuery['giftCardTransactionLedger']['edges'][number]['node'];
  /** Of the card, in seconds. */
  expiresAt: number;
}

/** What came onto a gift card or was spent from it. */
export function GiftTransaction({ transaction, expiresAt }: GiftTransactionProps) {
  const t = useTranslation();
  // In seconds, like expiresAt, because both go through the same formatters.
  const { createdAt } = transaction;
  // An older server leaves it out.
  const amount = transaction.amount ?? 0;
  // Zero counts as spending. An amount of 5 shows the logo, the expiry date and "5"; -0.1 shows
  // the boost icon and "0.1"; a missing amount ends up as "0" with the downward triangle.
  const isCredit = amount > 0;
  return (
    <Column bottom="L" horizontal="XL">
      <B1 color="secondary">{dateFormat(createdAt)}</B1>
      <Row align="centerBetween" top="S">
        <Row align="centerStart" flex right="S">
          <Column containerStyle={[styles.icon, isCredit && styles.circle]} right="M">
            {isCredit ? (
              <Image source={LogoAssets.LOGO_SQUARED} style={styles.logo} />
            ) : (
              <Icon name="boost" />
            )}
          </Column>
          <Column flex>
            <B1>
              {isCredit
                ? t('Boost Credit from @velms\n(Expires {{date}})', { date: dateFormat(expiresAt) })
                : t('Credit towards Boosted Content')}
            </B1>
            <B3 color="secondary">{timeFormat(createdAt)}</B3>
          </Column>
        </Row>
        <Icon
          color={isCredit ? 'SuccessBackground' : 'DangerBackground'}
          name={isCredit ? 'triangle-up' : 'triangle-down'}
          size="small"
        />
        <B1 font="bold">{Math.abs(amount)}</B1>
      </Row>
    </Column>
  );
}
