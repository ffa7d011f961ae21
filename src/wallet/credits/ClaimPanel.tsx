/*
 * Draws every stage of a gift claim from its props and keeps no state itself. While loading there
 * is a spinner and no button; afterwards one button serves both to claim the gift and, when
 * something has failed, to fetch again.
 */
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { ScreenHeader } from '@/kit/screens/ScreenHeader';
import { B1, B2 } from '@/kit/typography/texts';
import { GiftCard } from './GiftCard';
import type { GiftClaim } from './useGiftClaim';
import { useTranslation } from './useTranslation';

/** A gift that waits for the member. */
export function ClaimPanel({ card, isLoading, hasFailed, refetch, claim, isClaiming }: GiftClaim) {
  const t = useTranslation();
  // With no card this is false, so the button can still be pressed to retry after a load that
  // brought nothing.
  const isTaken = Boolean(card?.claimedAt);
  // Label and press handler both look at `hasFailed` first, so they must change together, or the
  // button would announce one action and do another.
  return (
    <>
      <ScreenHeader back title={t('claim.title')} />
      <Column horizontal="L">
        <B2 bottom="L" color="secondary">
          {t('claim.description')}
        </B2>
        {isLoading && <CenteredLoading />}
        {card && <GiftCard gift={card} />}
        {hasFailed && !isLoading && (
          <Row align="centerBoth" vertical="L">
            <Icon color="TertiaryText" name="warning" right="S" />
            <B1 color="secondary" font="medium">
              {t('claim.error')}
            </B1>
          </Row>
        )}
        {!isLoading && (
          <Button
            disabled={isTaken}
            loading={isClaiming}
            mode="outline"
            onPress={hasFailed ? () => refetch() : claim}
            top="XL"
            type="action"
          >
            {t(hasFailed ? 'claim.errorButton' : isTaken ? 'claim.alreadyClaimed' : 'claim.button')}
          </Button>
        )}
      </Column>
    </>
  );
}
