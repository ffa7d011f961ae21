/*
 * Hands a post that carries an offer to payOnce, described by its receiver, message, amount and
 * payment type. The outbox serves two ends: its guids, looked up before and after, show whether an
 * offer has arrived, and its first entry for the receiver supplies the post when the reply has no
 * guid.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { EntityRecord } from '@/models/entities/records';
import { payOnce } from '@/models/services/payOnce';
import { askServer } from '@/network/changes/askServer';

import type { PostBody } from './buildPostBody';

interface SentOffer {
  guid: string;
  receiver_guid: string;
  /** The post. */
  entity?: EntityRecord | null;
}

/** Sends a post that offers a channel money or tokens for its reply: a payment, so it is made once. */
export async function sendOffer(
  body: PostBody,
  { receiver_guid, payment_options }: NonNullable<PostBody['supervelm_request']>,
  send: () => Promise<EntityRecord | null>,
): Promise<EntityRecord | null> {
  const fetchOffers = async () => {
    const page = { offset: 0, limit: 12 };
    const offers = await serviceLocator.api.get<SentOffer[]>('api/v3/supervelm/outbox', page);
    return offers.filter((offer) => offer.receiver_guid === receiver_guid);
  };
  const { amount, payment_type } = payment_options;
  const reply = await payOnce<object, string[]>({
    purpose: `offer ${receiver_guid}`,
    what: { message: body.message, amount, payment_type },
    // An answer of null becomes an object without a guid, which leads to the outbox below.
    send: async () => (await send()) ?? {},
    look: async () => (await fetchOffers()).map(({ guid }) => guid),
    // With a and b before, and c, a and b now, c is new.
    judge: (before, now) => now.some((guid) => !before.includes(guid)),
  });
  if ('guid' in reply) return reply as EntityRecord;
  const [latest] = await askServer(fetchOffers);
  return latest?.entity ?? null;
}
