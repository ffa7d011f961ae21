import { useEffect, useRef } from 'react';

import { awaitPayment } from '@/models/services/payOnce';

/**
 * Who leaves a form while it pays a channel hears when the payment has arrived. A payment that may begin only after
 * they have left is handed to the answer.
 */
export function usePaymentNews(channel?: string | null) {
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    if (!channel) return undefined;
    return () => {
      hasLeft.current = true;
      awaitPayment(channel);
    };
  }, [channel]);
  return <Reply>(payment: Promise<Reply>): Promise<Reply> => {
    if (hasLeft.current && channel) awaitPayment(channel);
    return payment;
  };
}
