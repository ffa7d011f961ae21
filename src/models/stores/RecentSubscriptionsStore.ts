import { accountValue } from '@/network/sessions/accountValue';
import type { UserModel } from '../entities/UserModel';

interface Subscription {
  channelGuid: string;
  /** In milliseconds since 1970. */
  subscribedAt: number;
}

const THIRTY_HOURS = 30 * 60 * 60 * 1000;

/** Knows whom the member has begun to follow of late, so that others like them can be recommended. */
export class RecentSubscriptionsStore {
  private readonly subscriptions = accountValue<Subscription[]>(
    'recent-subscriptions',
    (stored = []) => stored.filter(isRecent),
  );

  /** The guids of the channels, the latest first. */
  list(): string[] {
    return this.getRecent().map(({ channelGuid }) => channelGuid);
  }

  /** Takes over whether the member follows the channel by now. */
  recordSubscriptionChange({ guid, subscribed }: UserModel): void {
    const others = this.getRecent().filter(({ channelGuid }) => channelGuid !== guid);
    const subscription = { channelGuid: guid, subscribedAt: Date.now() };
    this.subscriptions.set(subscribed ? [subscription, ...others] : others);
  }

  private getRecent(): Subscription[] {
    return this.subscriptions.get().filter(isRecent);
  }
}

function isRecent({ subscribedAt }: Subscription): boolean {
  return Date.now() - subscribedAt < THIRTY_HOURS;
}
