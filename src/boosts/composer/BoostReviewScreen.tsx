/*
 * Shows the finished boost once more and pays for it. The screen combines the choices in the boost
 * store with the gift credits from useGifts and works out who pays: the credits, a saved card or,
 * for a token boost, the wallet. A cash boost can't be paid until the card selector has loaded and
 * one of the first two stands. After a payment the screen emits newBoost, shows a toast and closes
 * the composer; after a failure it stays open.
 */
import { delay } from 'es-toolkit/promise/delay';
import { observer } from 'mobx-react-lite';
import { use, useEffect, useReducer, useState } from 'react';

import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { GIFTSCARD } from '@/kit/cards/savedCards';
import { StripeCardSelector } from '@/kit/cards/StripeCardSelector';
import { Column } from '@/kit/layout/Column';
import { HairlineRow } from '@/kit/layout/HairlineRow';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { Link } from '@/kit/text/Link';
import { B1, B2, H2 } from '@/kit/typography/texts';
import { BaseModel } from '@/models/entities/BaseModel';
import { token } from '@/models/services/token';
import { askPatiently } from '@/network/changes/askServer';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { runAfterInteractions } from '@/platform/runAfterInteractions';
import { useTranslation } from '../useTranslation';
import { CloseComposerContext } from './BoostComposerStack';
import { BOOST_LABELS, BoostStep } from './BoostStep';
import { useBoostStore } from './createBoostStore';
import { formatReach } from './formatReach';
import { useGifts } from './useGifts';

const styles = themedStyleSheet({ card: ['bgPrimaryBackground'] });

const UPGRADE_DELAY = 2800;

/** With "," between thousands, wherever the member is. */
const format = (value: number, minimumFractionDigits = 0) =>
  value.toLocaleString('en-US', { minimumFractionDigits, maximumFractionDigits: 2 });

/** Everything once more, and who pays. */
export default observer(function BoostReviewScreen() {
  const t = useTranslation();
  const store = useBoostStore();
  const close = use(CloseComposerContext);
  // The balance counts as 0 while the gifts are loading, and useGifts asks again every few
  // seconds, so the payer can change while the member looks on.
  const { creditPaymentMethod, balance = 0 } = useGifts();
  const { amount, audience, boostType, duration, goal, insights, paymentType, total } = store;
  const isCash = paymentType === 'cash';
  // Credits pay for the whole boost or not at all. With a balance of 25, a total of 20 is covered,
  // while a total of 30 needs a card.
  const isCovered = Boolean(creditPaymentMethod) && balance >= total;

  // What the row shows is what pays. Credits that no longer suffice are no choice.
  const chosen = store.selectedCardId;
  // Credits pay if the member picked them or has picked nothing yet. A saved card's id in the
  // store rules them out, even when they would suffice.
  const isCredit = isCash && isCovered && (!chosen || chosen === GIFTSCARD.id);
  // The id of the credits is no card, so it becomes empty here. If the credits were picked and the
  // balance then drops from 25 to 15 for a total of 20, isCredit turns false and cardId is empty:
  // the button goes off until a card is chosen.
  const cardId = chosen === GIFTSCARD.id ? '' : chosen;
  // A saved card takes the place of the credits as soon as it is known.
  const [isSettled, settle] = useReducer(() => true, false);
  // isSettled turns true once and stays so. Without it, a press before the cards have loaded would
  // spend the credits of a member whose saved card is about to take their place. A token boost has
  // no card to wait for.
  const canPay = !isCash || (isSettled && (isCredit || Boolean(cardId)));

  const create = useSingleTap(async () => {
    try {
      // Without an argument the store falls back to its selectedCardId, so the id of the credits'
      // payment method is handed over only when they are what pays.
      await store.createBoost(isCredit ? creditPaymentMethod : undefined);
    } catch {
      // The member has been told, and can try again.
      return;
    }
    BaseModel.events.emit('newBoost', store.entity);
    showNotification(t('Boost created successfully'), 'info');
    close();
    const { pro, zuro } = serviceLocator.session.getUser();
    // Not awaited: the offer waits for seconds, and by then this screen has been closed.
    if (!pro && !zuro) void offerUpgrade();
  });
  return (
    <BoostStep>
      <Column align="centerBoth" space="L">
        <H2 accessibilityRole="header" align="center">
          {t('Review your boost')}
        </H2>
        <B1 align="center" color="secondary" top="S">
          {`${t('Your estimated reach is ')}${insights?.views.low ? formatReach(insights) : 'unknown'}`}
        </B1>
      </Column>
      <HairlineRow />
      {store.goalsEnabled && (
        <MenuItem borderless noIcon subtitle={t(`goal.${goal}`)} title={t('Goal')} />
      )}
      <MenuItem
        borderless
        noIcon
        subtitle={t(audience === 'safe' ? 'Safe' : 'Controversial')}
        title={t('Audience')}
      />
      <MenuItem
        borderless
        noIcon
        subtitle={t(
          isCash
            ? '${{amount}} per day for {{duration}} days'
            : '{{amount}} tokens per day for {{duration}} days',
          { amount, duration },
        )}
        title={t('Budget & duration')}
      />
      {isCash ? (
        <StripeCardSelector
          borderless
          creditLabel={
            isCovered
              ? t('Gift Cards (${{value}} Credits)', { value: format(balance, 2) })
              : undefined
          }
          onCardSelected={(card) => store.setSelectedCardId(card?.id ?? '')}
          onLoaded={settle}
          selectedCardId={isCredit && chosen ? GIFTSCARD.id : cardId}
          style={styles.card}
        />
      ) : (
        <TokenBalance />
      )}
      <MenuItem
        borderless
        noIcon
        subtitle={isCash ? `$${total}.00` : t('{{total}} tokens', { total })}
        title="Total"
      />
      <HairlineRow />
      <Button
        disabled={!canPay}
        mode="solid"
        horizontal="L"
        onPress={create}
        spinner
        type="action"
        vertical="L"
      >
        {t(BOOST_LABELS[boostType])}
      </Button>
      <B2 align="center" color="secondary" horizontal="L">
        {'By clicking Boost Channel, you agree to Velms\nContent Policy and '}
        <Link url={`${APP_URI}p/monetization-terms`}>Refund Policy</Link>
      </B2>
    </BoostStep>
  );
});

/**
 * Mounted for token boosts only, so a cash boost never asks for the wallet. The balance is just
 * shown: it takes no part in canPay.
 */
const TokenBalance = observer(function TokenBalance() {
  const t = useTranslation();
  const [balance, setBalance] = useState<number>();
  useEffect(() => {
    // Asked once per mount. If it fails, the failure is logged and the row keeps its dash.
    askPatiently(() => serviceLocator.resolve('wallet').getBalances()).then(
      (reply) => setBalance(token(reply.balance)),
      (failure) => serviceLocator.log.exception('[BoostReview]', failure),
    );
  }, []);
  // A balance of 0 is shown as 0; the dash stands for one that is not known.
  const value = balance === undefined ? '–' : format(balance);
  return (
    <MenuItem
      borderless
      noIcon
      subtitle={t('Off-chain ({{value}} tokens)', { value })}
      title={t('Payment method')}
    />
  );
});

/**
 * Lives outside the component because it goes on after the composer has closed, and therefore
 * navigates through the service locator.
 */
async function offerUpgrade(): Promise<void> {
  // Taken before the waits and asked after them, so that a member who switches accounts in between
  // does not get an offer meant for the other one.
  const isSameAccount = new LoadGuard().start();
  await new Promise<void>((done) => void runAfterInteractions(done));
  // In milliseconds, counted from the end of the running interactions, so the offer does not cut
  // into the closing of the composer.
  await delay(UPGRADE_DELAY);
  if (isSameAccount()) serviceLocator.navigation.push('BoostUpgrade');
}
