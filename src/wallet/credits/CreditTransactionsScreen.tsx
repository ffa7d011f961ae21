/*
 * Lists the transactions of a single gift card under a header that tells when the card expires.
 */
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { Column } from '@/kit/layout/Column';
import { Screen } from '@/kit/screens/Screen';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { B1, B2 } from '@/kit/typography/texts';
import { dateFormat } from './dates';
import { GiftTransationList } from './GiftTransationList';
import { useTranslation } from './useTranslation';

/** What came onto a gift card, and what it has paid for. */
export default function CreditTransactionsScreen({
  route,
}: RouteScreenProps<'CreditTransactions'>) {
  const t = useTranslation();
  // Both values come with the navigation, as `GiftCardRow` passes them, so the header can name the
  // date without loading the card first. `expiresAt` counts in seconds, which is why that row
  // multiplies it by 1000 before comparing it with the clock.
  const { guid, expiresAt } = route.params;
  return (
    <Screen safe>
      <ScreenHeader back title={t('Boost Credits')} />
      <GiftTransationList
        expiresAt={expiresAt}
        guid={guid}
        header={
          <Column bottom="L">
            <B1 color="secondary" font="bold">
              {t('Expires {{date}}', { date: dateFormat(expiresAt) })}
            </B1>
            <B2 color="secondary">
              {t('You can view all your transactions made with this gift.')}
            </B2>
          </Column>
        }
      />
    </Screen>
  );
}
