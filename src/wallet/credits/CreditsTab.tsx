/*
 * Puts the total gift balance and a note on one card's expiry above the list of gift cards,
 * handing both to the list as its header.
 */
import { Column } from '@/kit/layout/Column';
import { TopBarButtonTabBar } from '@/kit/topbar/TopBarButtonTabBar';
import { B1, B2, H3 } from '@/kit/typography/texts';
import { dateFormat } from './dates';
import { GiftCardList } from './GiftCardList';
import { useGetGiftBalance } from './useGetGiftBalance';
import { useGetGiftCards } from './useGetGiftCards';
import { useTranslation } from './useTranslation';

/** What the member was given to pay for boosts. */
export function CreditsTab() {
  const t = useTranslation();
  const balance = useGetGiftBalance();
  // This query is separate from the one inside `GiftCardList`, so the filter there does not change
  // which card the note describes. Before anything has loaded, or with no cards, `first` is
  // undefined and the note is left out, as it is for a balance of 0.
  const first = useGetGiftCards().data[0]?.node;
  return (
    <GiftCardList
      header={
        <>
          <Column horizontal="XL" vertical="L">
            <B1 color="secondary">{t('Boost Credits')}</B1>
            <H3 accessibilityRole="header">${balance}</H3>
            {first?.balance && first.expiresAt ? (
              <B2 color="secondary" top="S">
                {t('${{firstBalance}} in Boost Credits\nExpires {{date}}', {
                  firstBalance: first.balance,
                  date: dateFormat(first.expiresAt),
                })}
              </B2>
            ) : null}
          </Column>
          <TopBarButtonTabBar
            current="balance"
            onChange={() => undefined}
            tabs={[{ id: 'balance', title: t('Gift Balance') }]}
          />
        </>
      }
    />
  );
}
