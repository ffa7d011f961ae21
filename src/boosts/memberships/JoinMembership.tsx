/*
 * The form shows one tier of a channel at a time, lets the member choose the tier and the
 * currency, and takes the payment. A store made once per mount holds that state. Effects feed it
 * the channel and the tier that the opened entity asks for, and its list is loaded again when the
 * app comes back into use or a membership of this channel is joined. The button confirms, reloads,
 * checks again and then pays, in that order, and the callbacks run only after a payment that gave
 * an answer.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useModelEvent } from '@/feeds/useModelEvent';
import { IS_FROM_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { RouteParams } from '@/frame/navigation/routes';
import { Button } from '@/kit/buttons/Button';
import { useSingleTap } from '@/kit/buttons/useSingleTap';
import { StripeCardSelector } from '@/kit/cards/StripeCardSelector';
import { capitalize } from '@/kit/controls/capitalize';
import { Column } from '@/kit/layout/Column';
import { Row } from '@/kit/layout/Row';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MenuItem } from '@/kit/menus/MenuItem';
import { CenteredLoading } from '@/kit/screens/CenteredLoading';
import { SelectorV2 } from '@/kit/sheets/SelectorV2';
import { ErrorLoading } from '@/kit/status/ErrorLoading';
import { B1, H3 } from '@/kit/typography/texts';
import { UserModel } from '@/models/entities/UserModel';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { useIsAppInUse } from '@/platform/useIsAppInUse';
import { confirmPayment } from '../confirmPayment';
import { CurrencySwitch } from '../plans/CurrencySwitch';
import { usePaymentNews } from '../usePaymentNews';
import { createJoinMembershipStore } from './createJoinMembershipStore';

const styles = themedStyleSheet({
  // With large text there is no room for the switch beside it.
  heading: [{ flexWrap: 'wrap' }],
  description: ['bcolorTertiaryBackground', 'paddingLeft3x', { borderLeftWidth: 5 }],
});

interface JoinMembershipProps {
  route: { params: RouteParams['JoinMembershipScreen'] };
  /** Once the membership is bought. By default the view goes on to show it. */
  onJoined?: () => void;
}

/** Sells the memberships of a channel: each month, or once for a post of its own. */
const JoinMembership = observer(function JoinMembership({ route, onJoined }: JoinMembershipProps) {
  const { i18n, log } = serviceLocator;
  const { entity, user, tiers, onComplete } = route.params;
  // The function runs on the first render only, so later changes of the params neither replace the
  // store nor undo what was chosen in it.
  const [store] = useState(() => createJoinMembershipStore(tiers));
  // Has to stand before the effect that loads. Effects run in the order they are written, and
  // loadList gives up without a request while the store has no user.
  useEffect(() => {
    const tier = entity?.wire_threshold?.support_tier;
    // With true the currency follows the tier: usd if it takes usd and the app is not from a
    // store, otherwise tokens. A tier picked in the selector below leaves the currency as it is.
    if (tier) store.setCurrent(tier, true);
    store.setUser(entity ? entity.getOwner() : user);
  }, [store, entity, user]);
  // What it costs in tokens changes, and the member may have joined elsewhere.
  const isInUse = useIsAppInUse();
  useEffect(() => {
    if (isInUse) void store.loadList();
  }, [store, entity, user, isInUse]);
  // Here, or in a view that the member had left before the payment arrived.
  useModelEvent(UserModel, 'joinedMembership', ({ guid }) => {
    // Joining another channel changes nothing in this list, so only the guid on show causes a
    // request.
    if (guid === store.user?.guid) void store.loadList();
  });

  const follow = usePaymentNews(store.user?.guid);

  const join = useSingleTap(async () => {
    // Started before the first wait, so that the check further down covers both the confirmation
    // and the reload.
    const isSameAccount = new LoadGuard().start();
    // The getter is computed anew on each read. This copy keeps what the member agreed to: if it
    // was "$5" and the reload makes it "$6", the comparison below ends the attempt before anything
    // is paid.
    const { price } = store;
    const isSure = await confirmPayment();
    if (!isSure) return;
    // The member may have joined on another device, or the price have changed.
    await store.loadList();
    if (!isSameAccount() || store.isMember) return;
    if (store.price !== price) {
      showNotification('The price has changed. You have not paid yet.', 'warning');
      return;
    }
    try {
      // pay() gives undefined if the tier does not take the currency, and then nobody is told of a
      // membership. A tier that costs 0 gives an empty object, which is truthy and counts as
      // joined.
      if (!(await follow(store.pay()))) return;
      onComplete?.();
      onJoined?.();
    } catch (failure) {
      if (!isHandled(failure)) log.exception('[JoinMembership]', failure);
    }
  });

  const { currentTier: tier, isAccepted, isKnown, isMember, list, payMethod } = store;
  if (store.loadingData) return <CenteredLoading />;
  // Once a list has arrived, a failed reload leaves the form in place. The error replaces it only
  // while the server has not answered at all.
  if (store.hasFailed && !isKnown) {
    return <ErrorLoading message={i18n.t('cantReachServer')} tryAgain={store.loadList} />;
  }
  const isUsd = payMethod === 'usd';
  return (
    <Column space="L">
      <Row align="centerBetween" containerStyle={styles.heading}>
        <H3>{tier?.public ? 'Join a membership' : ''}</H3>
        {!IS_FROM_STORE && <CurrencySwitch isTokens={!isUsd} onChange={store.setPayMethod} />}
      </Row>
      {tier && (
        <SelectorV2
          data={list}
          keyExtractor={({ urn }) => urn}
          onItemSelect={(chosen) => store.setCurrent(chosen)}
          valueExtractor={({ name }) => name}
        >
          {(show) => (
            <MenuItem
              borderless
              icon="chevron-down"
              onPress={() => show(tier.urn)}
              title={capitalize(tier.name)}
            />
          )}
        </SelectorV2>
      )}
      {!!tier?.description && (
        <View style={styles.description}>
          <B1>{tier.description}</B1>
        </View>
      )}
      <Price
        isAccepted={isAccepted}
        isMonthly={Boolean(tier?.public)}
        price={store.price}
        refusal={getRefusal(isUsd)}
      />
      {!IS_FROM_STORE && isUsd && tier?.has_usd && (
        <StripeCardSelector onCardSelected={store.setCard} selectedCardId={store.card?.id} />
      )}
      <Row align="centerBetween" top="L">
        {isMember && <B1 color="danger">{i18n.t('membership.alreadyMember')}</B1>}
        <Button
          disabled={!isKnown || isMember || !isAccepted}
          mode="outline"
          onPress={join}
          spinner
          type="action"
        >
          {i18n.t(tier?.public ? 'membership.join' : 'membership.pay')}
        </Button>
      </Row>
    </Column>
  );
});

export default JoinMembership;

/**
 * The store comes first because the currency switch is hidden there, so naming a currency would
 * not help.
 */
function getRefusal(isUsd: boolean): string {
  if (IS_FROM_STORE) return "This can't be bought here";
  return isUsd ? "Doesn't accept USD" : "Doesn't accept Tokens";
}

interface PriceProps {
  price: string;
  refusal: string;
  isAccepted: boolean;
  isMonthly: boolean;
}

/**
 * Shows either the price or the refusal. An accepted public tier reads "$5 per month", one that is
 * not public just "$5".
 */
function Price({ price, refusal, isAccepted, isMonthly }: PriceProps) {
  return (
    <B1 vertical="M">
      {isAccepted ? price : ''}
      <B1 color="secondary">{isAccepted ? (isMonthly ? ' per month' : '') : refusal}</B1>
    </B1>
  );
}
