/*
 * Holds the boost that a member puts together and pays for it. The steps of the composer share one
 * store through BoostStoreContext, write to it with its setters and observe its values. Amounts
 * are kept per way to pay; total and the slider ranges are derived from the current one.
 * createBoost turns the state into a request and hands it to payOnce, along with the means to find
 * out from the list of boosts whether an unanswered request arrived.
 */
import { makeAutoObservable, observableRef } from 'mobx';
import { createContext, use } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import type { ActivityModel } from '@/models/entities/ActivityModel';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import type { GroupModel } from '@/models/entities/GroupModel';
import type { UserModel } from '@/models/entities/UserModel';
import { payOnce } from '@/models/services/payOnce';
import { BoostPaymentMethod, BoostTargetLocation, BoostTargetSuitability } from '../boostEnums';

/**
 * Sent to the server as these numbers, so they must not be renumbered.
 */
export enum BoostGoal {
  VIEWS = 1,
  ENGAGEMENT = 2,
  SUBSCRIBERS = 3,
  CLICKS = 4,
}

/**
 * The numbers are sent as goal_button_text and also pick the translations, such as goalText.4.
 */
export enum BoostButtonText {
  SUBSCRIBE_TO_MY_CHANNEL = 1,
  GET_CONNECTED = 2,
  STAY_IN_THE_LOOP = 3,
  LEARN_MORE = 4,
  GET_STARTED = 5,
  SIGN_UP = 6,
  TRY_FOR_FREE = 7,
  SHOP_NOW = 8,
  BUY_NOW = 9,
}

/** In dollars, tokens and days. */
export const DEFAULT_DAILY_CASH_BUDGET = 10;
export const DEFAULT_DAILY_TOKEN_BUDGET = 5;
export const DEFAULT_DURATION = 1;

export type BoostType = 'post' | 'channel' | 'group';
export type BoostPaymentType = 'cash' | 'offchain_tokens';
type BoostAudience = 'safe' | 'mature';

export interface ReachEstimate {
  views: { low: number; high: number };
}

/**
 * Only what is needed to recognise a boost in the list.
 */
interface BoughtBoost {
  guid: string;
  entity?: { guid: string } | null;
}

interface BoostOptions {
  boostType: BoostType;
  entity: ActivityModel | UserModel | GroupModel;
}

const URL = 'api/v3/boosts';

/** The boost that a member is putting together. */
class BoostStore {
  readonly boostType: BoostType;
  readonly entity: BoostOptions['entity'];
  /** A goal, and a button for it, are for one's own posts. */
  readonly goalsEnabled: boolean;
  /** What the network allows; nothing if it has not said. */
  readonly config = serviceLocator.config.getSettings()?.boost;

  /**
   * Null until the first estimate has come; the review step says "unknown" until then.
   */
  insights: ReachEstimate | null = null;
  audience: BoostAudience = 'safe';
  goal = BoostGoal.VIEWS;
  /** For more subscribers. */
  button = BoostButtonText.SUBSCRIBE_TO_MY_CHANNEL;
  /** For more clicks. */
  link = BoostButtonText.LEARN_MORE;
  linkUrl = '';
  paymentType: BoostPaymentType = 'cash';
  cashAmount = DEFAULT_DAILY_CASH_BUDGET;
  tokenAmount = DEFAULT_DAILY_TOKEN_BUDGET;
  duration = DEFAULT_DURATION;
  /** A saved card, or the gift credits. */
  selectedCardId = '';

  constructor({ boostType, entity }: BoostOptions) {
    this.boostType = boostType;
    this.entity = entity;
    // Settled once, when the store is made. Only an entity that has isOwner can be asked, so the
    // check for the method comes first.
    this.goalsEnabled = boostType === 'post' && 'isOwner' in entity && entity.isOwner();
    // Comes last, when all fields have their values. The entity and the config stay as they are,
    // and insights is observed only as a whole: replace it, don't change it from within. Thanks to
    // autoBind, the setters can be passed on as plain callbacks.
    makeAutoObservable(
      this,
      { entity: false, config: false, insights: observableRef },
      { autoBind: true },
    );
  }

  /** A day. Each way to pay keeps its own. */
  get amount(): number {
    // With 20 set for cash, switching to tokens gives their own 5, and switching back gives 20
    // again.
    return this.paymentType === 'cash' ? this.cashAmount : this.tokenAmount;
  }

  get total(): number {
    // 10 a day for 3 days makes 30. The request carries the two factors, not this product.
    return this.amount * this.duration;
  }

  /**
   * The limits follow the current way to pay. Without a config they are undefined, a case in which
   * useBoostConfig leaves the composer.
   */
  get amountRangeValues() {
    const { min, max, bid_increments } = this.config ?? {};
    return {
      stepSize: 1,
      defaultValue: 1,
      minimumRangeValue: min?.[this.paymentType],
      maximumRangeValue: max?.[this.paymentType],
      steps: bid_increments?.[this.paymentType],
    };
  }

  /**
   * The same limits in days for either way to pay.
   */
  get durationRangeValues() {
    const { min, max } = this.config?.duration ?? {};
    return { stepSize: 1, defaultValue: 1, minimumRangeValue: min, maximumRangeValue: max };
  }

  setInsights(insights: ReachEstimate | null): void {
    this.insights = insights;
  }

  setAudience(audience: BoostAudience): void {
    this.audience = audience;
  }

  /**
   * Leaves button, link and linkUrl alone, so they survive a change of mind. createBoost picks
   * those that belong to the goal.
   */
  setGoal(goal: BoostGoal): void {
    this.goal = goal;
  }

  setButton(button: BoostButtonText): void {
    this.button = button;
  }

  setLink(link: BoostButtonText): void {
    this.link = link;
  }

  /** Copied links often come with a space that nobody sees. */
  setLinkUrl(url: string): void {
    this.linkUrl = url.trim();
  }

  /**
   * Changes the amount of the current way to pay, so setPaymentType has to come first if both
   * change.
   */
  setAmount(amount: number): void {
    if (this.paymentType === 'cash') this.cashAmount = amount;
    else this.tokenAmount = amount;
  }

  setDuration(days: number): void {
    this.duration = days;
  }

  setPaymentType(paymentType: BoostPaymentType): void {
    this.paymentType = paymentType;
  }

  /**
   * Empty means that nothing has been picked.
   */
  setSelectedCardId(id: string): void {
    this.selectedCardId = id;
  }

  /** Pays for the boost, once. Says why if that fails, and fails. */
  async createBoost(paymentMethodId?: string): Promise<object> {
    const { api, log } = serviceLocator;
    const { boostType, entity, paymentType, goal } = this;
    const isCash = paymentType === 'cash';
    // Also narrows the list in fetchBoosts: a new boost has to be looked for where it was placed.
    const location =
      boostType === 'post' ? BoostTargetLocation.newsfeed : BoostTargetLocation.sidebar;
    // Put together before anything is awaited, so later changes in the store don't reach this
    // payment. Parts that don't apply are left out altogether. An own post with the goal CLICKS
    // sends goal 4 with its url and text; with VIEWS it sends goal 1 alone.
    const body = {
      entity_guid: entity.guid,
      target_suitability: BoostTargetSuitability[this.audience],
      target_location: location,
      payment_method: isCash ? BoostPaymentMethod.cash : BoostPaymentMethod.token,
      ...(isCash && { payment_method_id: paymentMethodId ?? this.selectedCardId }),
      daily_bid: this.amount,
      duration_days: this.duration,
      ...(this.goalsEnabled && {
        goal,
        ...(goal === BoostGoal.SUBSCRIBERS && { goal_button_text: this.button }),
        ...(goal === BoostGoal.CLICKS && {
          goal_button_url: this.linkUrl,
          goal_button_text: this.link,
        }),
      }),
    };
    const fetchBoosts = async () => {
      // One page of 15, of which only boosts of the same entity are kept.
      const page = { offset: 0, limit: 15, location };
      const { boosts = [] } = await api.get<{ boosts?: BoughtBoost[] }>(`${URL}/`, page);
      // What has gone meanwhile is not named: it may be this one.
      return boosts
        .filter(({ entity: boosted }) => !boosted || boosted.guid === entity.guid)
        .map(({ guid }) => guid);
    };
    try {
      return await payOnce<object, string[]>({
        purpose: `boost ${entity.guid}`,
        what: { paymentType, amount: this.amount, duration: this.duration },
        send: () => api.post(URL, body),
        look: fetchBoosts,
        // Compares guids, not counts, since a full page stays at 15 when a boost is added. If 7
        // and 8 were there before and now 9, 7 and 8 are, 9 is new and the request did arrive.
        judge: (before, now) => now.some((guid) => !before.includes(guid)),
      });
    } catch (failure) {
      // A failure that was handled elsewhere gets no second toast, but is still thrown below.
      if (!isHandled(failure)) {
        // Without the request: it names the card.
        log.exception('[BoostStore] createBoost', failure);
        const message = getErrorMessage(failure) || (failure as Partial<Error> | null)?.message;
        showNotification(message || 'Something went wrong', 'danger');
      }
      // The review step relies on this to stay open; without it a failed payment would look like a
      // finished one.
      throw failure;
    }
  }
}

/**
 * Exported as a type only, so other modules get a store through createBoostStore.
 */
export type { BoostStore };

export const createBoostStore = (options: BoostOptions) => new BoostStore(options);

/**
 * Null by default, which lets useBoostStore tell a missing provider and throw at once.
 */
export const BoostStoreContext = createContext<BoostStore | null>(null);

export function useBoostStore(): BoostStore {
  const store = use(BoostStoreContext);
  if (!store) throw new Error('useBoostStore must be used within the boost composer');
  return store;
}
