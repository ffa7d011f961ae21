import { delay } from 'es-toolkit/promise/delay';
import { observable } from 'mobx';

import { IS_FROM_STORE } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { PaymentMethod } from '@/kit/cards/savedCards';
import type { SupportTier } from '@/models/entities/records';
import { UserModel } from '@/models/entities/UserModel';
import { payChannel } from '../plans/payChannel';

/** What the server needs to book tokens after it has taken them, in milliseconds. */
const BOOKING_TIME = 500;

/** The membership of a channel that the member is about to buy. */
export function createJoinMembershipStore(tiers?: SupportTier[]) {
  const { i18n, log, resolve } = serviceLocator;
  return observable(
    {
      user: undefined as UserModel | undefined,
      card: undefined as PaymentMethod | undefined,
      currentTier: tiers?.[0],
      list: tiers ?? [],
      payMethod: 'tokens' as 'usd' | 'tokens',
      loadingData: !tiers?.length,
      /** The server has said which of them the member holds. Those from elsewhere may be older than that. */
      isKnown: false,
      hasFailed: false,
      /** The tier that was just paid. The server may take a while to say so. */
      paidUrn: undefined as string | undefined,

      /** Whether the tier can be paid as the member wants to. */
      get isAccepted(): boolean {
        const { currentTier: tier, payMethod } = this;
        return Boolean(tier?.[payMethod === 'usd' ? 'has_usd' : 'has_tokens']);
      },

      get price(): string {
        const { currentTier: tier, payMethod } = this;
        return payMethod === 'usd' ? `$${tier?.usd ?? ''}` : `${tier?.tokens ?? ''} Tokens`;
      },

      get isMember(): boolean {
        const { currentTier: tier, paidUrn } = this;
        return Boolean(tier?.subscription_urn || (tier?.public && tier.urn === paidUrn));
      },

      setUser(user?: UserModel): void {
        this.user = user;
      },
      setCurrent(tier: SupportTier, isFollowed = false): void {
        this.currentTier = tier;
        // Apps from a store take no cards.
        if (isFollowed) this.payMethod = tier.has_usd && !IS_FROM_STORE ? 'usd' : 'tokens';
      },
      setPayMethod(): void {
        this.payMethod = this.payMethod === 'usd' ? 'tokens' : 'usd';
      },
      setCard(card?: PaymentMethod): void {
        this.card = card;
      },

      async loadList(): Promise<void> {
        const { user } = this;
        if (!user) {
          this.setLoaded();
          return;
        }
        // What stands there stays, so that who has just joined sees it.
        this.loadingData = !this.isKnown && !this.list.length;
        this.hasFailed = false;
        try {
          this.setLoaded((await resolve('supportTiers').getAllFromGuid(user.guid)) ?? []);
        } catch (failure) {
          log.exception('[JoinMembership]', failure);
          this.setLoaded();
          this.setFailed();
        }
      },
      setLoaded(list?: SupportTier[]): void {
        this.loadingData = false;
        if (!list) return;
        this.isKnown = true;
        this.list = list;
        const { currentTier } = this;
        const [first] = list;
        if (!currentTier && first) this.setCurrent(first, true);
        // The server knows whether the member holds it by now.
        else this.currentTier = list.find(({ urn }) => urn === currentTier?.urn) ?? currentTier;
      },
      setFailed(): void {
        this.hasFailed = true;
      },

      setPaid({ urn }: SupportTier): void {
        this.paidUrn = urn;
      },

      /** Answers with nothing if the tier does not take the currency; fails if the payment does. */
      async pay(): Promise<object | undefined> {
        const { card, currentTier: tier, payMethod, user } = this;
        if (!tier || !user) return undefined;
        if (!this.isAccepted) {
          showNotification(
            i18n.t(payMethod === 'usd' ? 'membership.noUSD' : 'membership.noTokens'),
          );
          return undefined;
        }
        const amount = parseFloat(payMethod === 'usd' ? tier.usd : tier.tokens);
        if (amount === 0) return {};
        const reply = await payChannel({
          owner: user,
          amount,
          currency: payMethod,
          isMonthly: tier.public,
          cardId: card?.id,
        });
        if (payMethod === 'tokens') await delay(BOOKING_TIME);
        this.setPaid(tier);
        UserModel.events.emit('joinedMembership', user);
        return reply;
      },
    },
    undefined,
    { autoBind: true },
  );
}
