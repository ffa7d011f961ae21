/*
 * Loads the plans of one family, zuro or pro, and sells the selected one for dollars or tokens.
 * The outer component creates the store, starts its loading and closes the screen at the end; the
 * inner one observes the store, draws the choices and runs the purchase. A purchase asks for
 * confirmation, checks that the member has not got the plan by another way, pays, marks the plan
 * on the app's member and then reports through onComplete. Both an actual payment and a plan found
 * to be there already end on that same path.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IS_IOS } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import type { RouteScreenProps } from '@/frame/navigation/routes';
import { useCloseOnce } from '@/frame/navigation/useCloseOnce';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import type { PaymentMethod } from '@/kit/cards/savedCards';
import { StripeCardSelector } from '@/kit/cards/StripeCardSelector';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItemOption } from '@/kit/menus/MenuItemOption';
import { FitScrollView } from '@/kit/screens/FitScrollView';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { Placeholder } from '@/kit/status/Placeholder';
import { B1 } from '@/kit/typography/texts';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { confirmPayment } from '../confirmPayment';
import { usePaymentNews } from '../usePaymentNews';
import {
  createUpgradeStore,
  type Plan,
  type PlanMethod,
  type UpgradeStore,
} from './createUpgradeStore';
import { CurrencySwitch } from './CurrencySwitch';
import { type ChannelPayment, payChannel } from './payChannel';
import { UpgradeHeader } from './UpgradeHeader';

const styles = themedStyleSheet({
  card: [
    'bgSecondaryBackground',
    'flexContainer',
    'alignSelfCenterMaxWidth',
    { overflow: 'hidden', borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  ],
  method: ['borderTopHair', 'bcolorPrimaryBorder', { paddingHorizontal: 16, paddingVertical: 12 }],
});

/** Sells the plans of the network. */
export default function UpgradeScreen({ route }: RouteScreenProps<'UpgradeScreen'>) {
  // The screen may be opened without params; it then sells zuro and reports to nobody.
  const { pro, onComplete } = route.params ?? {};
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // Leaves a strip of the screen below visible. With a height of 900 and an inset of 47 the margin
  // is 47 + 50 = 97, or 107 on Android.
  const marginTop = top + height / 18 + (Platform.OS === 'android' ? 10 : 0);
  const close = useCloseOnce();
  // The function itself is passed, not its result, so React calls it for the first render only and
  // the store lasts as long as the screen.
  const [store] = useState(createUpgradeStore);
  // Runs again when pro changes on an open screen. The void keeps the effect from returning the
  // result of init, which React would take for a clean-up function.
  useEffect(() => void store.init(pro), [store, pro]);
  return (
    <View style={[styles.card, { marginTop }]}>
      <FitScrollView>
        <UpgradeHeader pro={pro} />
        <UpgradeStripeTokens
          onComplete={(reply) => {
            // The opener is told first, while this screen is still open; BoostUpgrade uses the
            // call to close itself.
            onComplete?.(reply);
            close();
          }}
          pro={pro}
          store={store}
        />
      </FitScrollView>
    </View>
  );
}

interface UpgradeStripeTokensProps {
  store: UpgradeStore;
  pro?: boolean;
  /**
   * Gets the answer to the payment, or an empty object if the plan was there already and nothing
   * was paid.
   */
  onComplete: (reply: object) => void;
}

const UpgradeStripeTokens = observer(function UpgradeStripeTokens({
  store,
  pro = false,
  onComplete,
}: UpgradeStripeTokensProps) {
  const { i18n, log, session } = serviceLocator;
  const family = pro ? 'pro' : 'zuro';
  // Stays undefined until the selector reports a card.
  const [card, setCard] = useState<PaymentMethod>();
  const follow = usePaymentNews(store.owner?.guid);
  const join = useSingleTap(async () => {
    // Started before the first wait, so that a change of account during the confirmation or the
    // loading of the user is noticed further down.
    const isSameAccount = new LoadGuard().start();
    const isSure = await confirmPayment();
    // Read after the confirmation, so these are the values the store holds at that moment. Without
    // a plan or an owner nothing is paid.
    const { method, owner, selectedOption: plan } = store;
    if (!isSure || !plan || !owner) return;
    // A function and not a value, because the session is asked twice: before the user is loaded
    // and again afterwards.
    const hasPlan = () => Boolean(session.getUser()[family]);
    // It may have been bought on another device.
    if (!store.hadPlan && !hasPlan()) await session.loadUser();
    // Ends without a payment or a report, since the member who confirmed is no longer the one
    // signed in.
    if (!isSameAccount()) return;
    // Or the payment of an earlier screen has arrived meanwhile.
    if (!store.hadPlan && hasPlan()) {
      // An object, though empty, because BoostUpgrade closes only on a truthy reply.
      onComplete({});
      return;
    }
    // Only the monthly plan sets isMonthly; a yearly one at $50 goes out as a single amount of 50.
    // A member who had the plan when the store loaded skips both checks above, and their payment
    // names no plan.
    const payment: ChannelPayment = {
      owner,
      amount: plan.cost,
      currency: method,
      isMonthly: plan.id === 'monthly',
      cardId: card?.id,
      plan: store.hadPlan ? undefined : family,
    };
    try {
      const reply = await follow(payChannel(payment));
      // Otherwise the app would sell the same plan again.
      markPlan(pro);
      onComplete(reply);
    } catch (failure) {
      // The failure stops here and onComplete is not called, so the screen stays open and the
      // member can try again.
      if (!isHandled(failure)) log.exception('[UpgradeScreen]', failure);
    }
  });

  // Asked before loaded, so a failed load offers another try instead of leaving the placeholder
  // up. These early returns have to stay below all hooks, which React needs in the same order on
  // each render.
  if (store.hasFailed) {
    return (
      <ErrorLoading message={i18n.t('cantReachServer')} tryAgain={() => void store.init(pro)} />
    );
  }
  if (!store.loaded) return <UpgradeScreenPlaceHolder />;
  return (
    <>
      {!IS_IOS && (
        <View style={styles.method}>
          <CurrencySwitch isTokens={store.method === 'tokens'} onChange={store.toogleMethod} />
        </View>
      )}
      {store.plans.length > 0 && (
        <>
          <B1 color="secondary" horizontal="L" top="L">
            SELECT PLAN
          </B1>
          {store.plans.map((plan) => (
            <MenuItemOption
              key={plan.id}
              borderless
              mode="radio"
              multiLine
              onPress={() => store.setSelectedOption(plan)}
              selected={plan.id === store.selectedOption?.id}
              title={<PlanLabel method={store.method} plan={plan} />}
            />
          ))}
        </>
      )}
      {store.method === 'usd' && (
        <StripeCardSelector onCardSelected={setCard} selectedCardId={card?.id} />
      )}
      <Button
        disabled={!store.selectedOption}
        horizontal="L"
        mode="outline"
        onPress={join}
        spinner
        type="action"
        vertical="L"
      >
        {i18n.t(pro ? 'monetize.proJoin' : 'monetize.zuroJoin')}
      </Button>
    </>
  );
});

/** The server knows already, and may have told. */
function markPlan(isPro: boolean): void {
  // The toggles flip a flag instead of setting it. If news of the payment has already set it, a
  // second flip would take the plan away again, hence the check before each.
  const member = serviceLocator.session.getUser();
  if (isPro && !member.pro) member.togglePro();
  if (!isPro && !member.zuro) member.toggleZuro();
}

function UpgradeScreenPlaceHolder() {
  return (
    <>
      <Placeholder height={16} horizontal="L" top="L" width="25%" />
      <Placeholder height={35} horizontal="L" top="M" width="90%" />
      <Placeholder height={16} horizontal="L" top="L" width="25%" />
      <Placeholder height={35} horizontal="L" top="M" width="90%" />
    </>
  );
}

/**
 * The text comes in two parts so that the terms can be set in a quieter colour than the price.
 */
function PlanLabel({ plan, method }: { plan: Plan; method: PlanMethod }) {
  const [price, terms] = describePlan(plan, method);
  return (
    <B1 font="medium">
      {price} <B1 color="secondary">{terms}</B1>
    </B1>
  );
}

/**
 * The cost covers the whole period. A yearly plan of 50 dollars becomes "Annually · $4.17" and "/
 * month (billed annually $50)", while a monthly one of 7 becomes "Monthly · $7" and "/ month".
 */
function describePlan({ id, cost }: Plan, method: PlanMethod): [price: string, terms: string] {
  // Rounds to two decimals, and Number then drops trailing zeros: 50 / 12 gives 4.17, 7 stays 7
  // and 4.5 stays 4.5. Tokens get no sign in front.
  const format = (amount: number) => `${method === 'usd' ? '$' : ''}${Number(amount.toFixed(2))}`;
  switch (id) {
    case 'lifetime':
      return [`Lifetime membership · ${format(cost)}`, 'VELMS'];
    case 'monthly':
      return [`Monthly · ${format(cost)}`, '/ month'];
    case 'yearly':
      return [`Annually · ${format(cost / 12)}`, `/ month (billed annually ${format(cost)})`];
    // A plan with any other id is still listed, under its bare id and without terms.
    default:
      return [`${id} · ${format(cost)}`, ''];
  }
}
