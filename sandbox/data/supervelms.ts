/*
 * Seeds the network with sample offers of payment for a reply to a post, in states from open to
 * expired. Each entry names its members, post and reply, and addSupervelms looks these names up in
 * the network as it stores the offer. The offer is then named itself, so that samples added later
 * can refer to it.
 */
import type { SampleNetwork } from './SampleNetwork';
import { secondsAgo, type Ago } from './samples';

const CREATED = 1;
const ACCEPTED = 2;
const REJECTED = 4;
const EXPIRED = 7;

interface SampleSupervelm {
  /** For other samples to refer to. */
  key: string;
  from: string;
  to: string;
  /** The key of the post that is to be replied to. */
  post: string;
  ago: Ago;
  /**
   * Stored as given and not derived from the age, so the two have to be kept in step. The
   * threshold is seven days for each offer: one from '6d' ago can still be CREATED with a day
   * left, while one from '8d' ago fits EXPIRED.
   */
  status: number;
  amount: number;
  inTokens?: boolean;
  replyType?: number;
  /** The key of the reply. */
  reply?: string;
}

const supervelms: SampleSupervelm[] = [
  {
    key: 'new offer',
    from: 'ruth',
    to: 'ada',
    post: 'swim',
    ago: '1h',
    status: CREATED,
    amount: 25,
  },
  {
    key: 'forgotten offer',
    from: 'hana',
    to: 'ada',
    post: 'yarn',
    ago: '6d',
    status: CREATED,
    amount: 5,
    inTokens: true,
    replyType: 1,
  },
  {
    key: 'answered offer',
    from: 'ada',
    to: 'kofi',
    post: 'map',
    ago: '2d',
    status: ACCEPTED,
    amount: 10,
    reply: 'waltz',
  },
  {
    key: 'declined offer',
    from: 'ada',
    to: 'grace',
    post: 'ridge',
    ago: '4h',
    status: REJECTED,
    amount: 15,
    replyType: 3,
  },
  {
    key: 'missed offer',
    from: 'ada',
    to: 'linus',
    post: 'map-link',
    ago: '8d',
    status: EXPIRED,
    amount: 1500,
    inTokens: true,
    replyType: 2,
  },
];

export function addSupervelms(network: SampleNetwork): void {
  const { state } = network;
  for (const { key, from, to, post, ago, reply, ...sample } of supervelms) {
    const { guid } = state.supervelms.add({
      guid: state.newGuid(),
      activity_guid: network.entity(post),
      sender_guid: network.member(from),
      receiver_guid: network.member(to),
      status: sample.status,
      payment_amount: sample.amount,
      payment_method: sample.inTokens ? 1 : 0,
      reply_type: sample.replyType ?? 0,
      twitter_required: false,
      created_timestamp: state.now() - secondsAgo(ago),
      expiry_threshold: 7 * 86_400,
      reply_activity_guid: reply ? network.entity(reply) : null,
    });
    network.name(key, guid);
  }
}
