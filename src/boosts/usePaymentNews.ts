import { useEffect } from 'react';

import { awaitPayment } from '@/models/services/payOnce';

/** Who leaves a form while it pays a channel hears when the payment has arrived. */
export function usePaymentNews(channel?: string | null): void {
  useEffect(() => {
    if (channel) return () => awaitPayment(channel);
    return undefined;
  }, [channel]);
}
