import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';
import type { EntityRecord } from '../entities/records';

export interface RecurringPayment {
  id: string;
  guid: string;
  plan_id: string;
  /** "usd", "tokens" or "points". */
  payment_method: string;
  /** Cents, or the smallest unit of tokens. */
  amount: number | string;
  /** Who is paid. */
  entity?: EntityRecord;
}

/** What the member pays every month. */
export class PaymentService {
  constructor(private readonly api: ApiService) {}

  async subscriptions(): Promise<RecurringPayment[]> {
    const { subscriptions } = await this.api.get<{ subscriptions: RecurringPayment[] }>(
      'api/v1/payments/subscriptions',
    );
    return subscriptions;
  }

  async cancelSubscriptions(id: string): Promise<void> {
    await this.api.delete(path`api/v1/payments/subscriptions/${id}`);
  }
}
