import { showNotification } from '@/foundation/toasts/showNotification';
import { deliver } from '@/network/changes/deliver';
import { perAccount } from '@/network/sessions/accountBoundary';

const UNSURE = 'We don’t know yet whether your payment has arrived. We are finding out.';
const STILL_UNSURE =
  'Your last payment is still being checked. Please wait until we know whether it has arrived.';

/** What is being paid at the moment. */
const payments = perAccount(() => new Set<string>());

/**
 * Pays once. While an answer is missing the member is told so, and nobody can pay for the same again.
 * Whoever hears of a failure has not paid.
 *
 * @param purpose the same for everything of which only one may be paid at a time
 * @param look answers with what changes when the payment arrives
 * @param judge answers, from what was seen before and now, with nothing if it has not arrived
 */
export async function payOnce<Reply, Seen>(
  purpose: string,
  send: () => Promise<Reply>,
  look: () => Promise<Seen>,
  judge: (before: Seen, now: Seen) => Reply | undefined,
): Promise<Reply> {
  const underWay = payments();
  if (underWay.has(purpose)) throw new Error(STILL_UNSURE);
  underWay.add(purpose);
  let isTold = false;
  try {
    const before = await look();
    return await deliver(send, async () => {
      if (!isTold) showNotification(UNSURE, 'warning', 5000);
      isTold = true;
      return judge(before, await look());
    });
  } finally {
    underWay.delete(purpose);
  }
}
