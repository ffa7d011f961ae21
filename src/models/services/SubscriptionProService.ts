import dayjs from 'dayjs';

import type { ApiService } from '@/network/rest/ApiService';

interface ProStatus {
  status: string;
  isActive?: boolean;
  has_subscription?: boolean;
  /** In seconds since 1970. */
  expires?: number | string;
}

/** The member's subscription to the network's Pro plan, asked for once. */
export class SubscriptionProService {
  private cachedResponse?: ProStatus;

  constructor(private readonly api: ApiService) {}

  async isActive(): Promise<boolean> {
    const reply = await this.api.get<ProStatus>('api/v2/pro');
    if (reply.isActive === undefined || reply.status !== 'success') {
      throw new Error('Unable to check your Pro status');
    }
    this.cachedResponse = reply;
    return Boolean(reply.isActive);
  }

  async hasSubscription(): Promise<boolean> {
    return Boolean((await this.getStatus())?.has_subscription);
  }

  /** In seconds since 1970; 0 without a subscription. */
  async expires(): Promise<number> {
    return Number((await this.getStatus())?.expires ?? 0);
  }

  /** The end of the subscription in words; empty once it has passed. */
  async expiryString(): Promise<string> {
    const expiry = dayjs.unix(await this.expires());
    return expiry.isAfter(dayjs()) ? expiry.format('h:mma [on] MMM Do, YYYY') : '';
  }

  async disable(): Promise<true> {
    await this.api.delete('api/v2/pro');
    this.cachedResponse = undefined;
    return true;
  }

  private async getStatus(): Promise<ProStatus | undefined> {
    if (!this.cachedResponse) await this.isActive();
    return this.cachedResponse;
  }
}
