import { isEqual } from 'es-toolkit/predicate/isEqual';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { showNotification } from '@/foundation/toasts/showNotification';
import { askServer } from '@/network/changes/askServer';
import { mayAnswerLater } from '@/network/changes/mayAnswerLater';
import { getErrorMessage } from '../entities/getErrorMessage';

const UNSURE = 'We don’t know yet whether your payment has arrived. We are finding out.';
const HAS_ARRIVED = 'Your payment has arrived.';
const STILL_UNSURE =
  'Your last payment is still being checked. Please wait until we know whether it has arrived.';
const ARRIVED = 'Your last payment has arrived after all. You have not paid again.';
const NOT_ARRIVED = 'Your payment has not arrived. You can try again.';
const UNKNOWN =
  'We could not find out whether your payment has arrived. Please ask the channel before you pay again.';
const LAST_UNKNOWN =
  'We could not find out whether your last payment has arrived. You have not paid again: please ask the channel before you do.';

/** So often, once a second, must the server say that nothing has arrived: it may still be charging the card. */
const LOOKS = 5;

interface Payment<What, Seen> {
  /** The same for everything of which only one may be paid at a time. */
  purpose: string;
  /** Plain values that say what is paid. The device keeps them until it is known what came of it. */
  what: What;
  send: () => Promise<object>;
  /** Answers with what changes when the payment arrives. */
  look: (what: What) => Promise<Seen>;
  /** Whether the payment has arrived in between; nothing if nobody can tell. */
  judge: (before: Seen, now: Seen, what: What) => boolean | undefined;
}

interface Sent<What, Seen> {
  what: What;
  /** Nothing if the server did not let the member see it. */
  before?: Seen;
}

/** What has become of a payment, in words for the member. */
export class PaymentError extends Error {
  override name = 'PaymentError';
}

interface Progress {
  /** The member was told to wait for the outcome, or has left the form, and has yet to hear of it. */
  isAwaited: boolean;
}

/** What each account is paying at the moment. */
const underWay = new Map<string, Progress>();

/**
 * Pays once. While an answer is missing the member is told so, and nobody can pay for the same again.
 * Whoever hears of a failure has not paid, as far as the server knows by then: a payment that comes in
 * late is found before the next one, also after the app was closed or another account has used it.
 */
export async function payOnce<What, Seen>(payment: Payment<What, Seen>): Promise<object> {
  const id = getId(payment.purpose);
  const earlier = underWay.get(id);
  if (earlier) {
    earlier.isAwaited = true;
    throw new PaymentError(STILL_UNSURE);
  }
  const progress = { isAwaited: false };
  underWay.set(id, progress);
  try {
    const reply = await pay(payment, progress);
    if (progress.isAwaited) showNotification(HAS_ARRIVED, 'success', 5000);
    return reply;
  } finally {
    underWay.delete(id);
  }
}

/** For a form that closes: if it is paying, the member hears when the payment has arrived. */
export function awaitPayment(purpose: string): void {
  const progress = underWay.get(getId(purpose));
  if (progress) progress.isAwaited = true;
}

const getId = (purpose: string) => `${serviceLocator.session.guid} ${purpose}`;

async function pay<What, Seen>(
  { purpose, what, send, look, judge }: Payment<What, Seen>,
  progress: Progress,
): Promise<object> {
  // The account's own, whoever uses the app by the time of the answer.
  const { user: storage } = serviceLocator.storages;
  const key = `payment ${purpose}`;
  const forget = () => tryStorage(key, () => storage?.delete(key));
  const hasArrived = async (sent: Sent<What, Seen>): Promise<boolean | undefined> => {
    const { before } = sent;
    const now = await unlessRefused(look(sent.what));
    const isKnown = before !== undefined && now !== undefined;
    const answer = isKnown ? judge(before, now, sent.what) : undefined;
    if (answer !== false) forget();
    return answer;
  };

  const last = tryStorage(key, () => storage?.getObject<Sent<What, Seen>>(key));
  const lastAnswer = last && (await hasArrived(last));
  if (last && lastAnswer === undefined) throw new PaymentError(LAST_UNKNOWN);
  if (last && lastAnswer) {
    if (!isEqual(last.what, what)) throw new PaymentError(ARRIVED);
    showNotification(ARRIVED, 'info', 5000);
    progress.isAwaited = false;
    return {};
  }

  const sent = { what, before: await unlessRefused(look(what)) };
  tryStorage(key, () => storage?.setObject(key, sent));
  try {
    const reply = await send();
    forget();
    return reply;
  } catch (failure) {
    if (isAbort(failure)) throw failure;
    // A server that breaks down may do so after it has charged.
    if (!mayAnswerLater(failure)) {
      forget();
      throw failure;
    }
    progress.isAwaited = true;
    showNotification(UNSURE, 'warning', 5000);
    const findOut = async (looks: number): Promise<boolean | undefined> => {
      const answer = await askServer(() => hasArrived(sent));
      return answer === false && looks > 1 ? findOut(looks - 1) : answer;
    };
    const answer = await findOut(LOOKS).catch((silence) => {
      throw isAbort(silence) ? silence : new PaymentError(STILL_UNSURE, { cause: silence });
    });
    if (answer === undefined) throw new PaymentError(UNKNOWN);
    if (!answer) {
      const reasons = [getErrorMessage(failure), NOT_ARRIVED].filter(Boolean);
      throw new PaymentError(reasons.join('\n'), { cause: failure });
    }
    return {};
  }
}

const TOO_MANY_REQUESTS = 429;

/** Nobody is kept from paying because they may not see what has arrived. */
async function unlessRefused<Seen>(looking: Promise<Seen>): Promise<Seen | undefined> {
  try {
    return await looking;
  } catch (failure) {
    const { status } = failure as { status?: number };
    const isRefused = status !== undefined && status !== TOO_MANY_REQUESTS;
    if (!isRefused || mayAnswerLater(failure)) throw failure;
    return undefined;
  }
}
