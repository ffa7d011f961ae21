import type { VectorGlyph } from '@/kit/icons/VectorIcon';
import type { NotificationType } from './NotificationType';

/** How a type of notification reads and where it leads. */
export interface NotificationKind {
  icon: VectorGlyph;
  /** The sentence does not say who did it. */
  isImpersonal?: true;
  /** Whose thing it is; said by its owner where this is missing. */
  pronoun?: 'your' | 'a' | 'none' | 'amount';
  /** What it is; said by the entity where this is missing. */
  noun?: 'boost offer' | 'Supervelm offer' | 'none';
  /** Where a tap on the row leads. */
  opens:
    | 'entity'
    | 'subscriber'
    | 'offer'
    | 'reply'
    | 'gift'
    | 'boost'
    | 'tokenTransactions'
    | 'cashEarnings';
  /** A tap on the noun leads there too. Otherwise it opens a channel. */
  nounOpensSame?: true;
  /** What the entity is does not show below the sentence. */
  hidesEntity?: true;
}

const material = (name: VectorGlyph<'material'>['name']): VectorGlyph => ({
  type: 'material',
  name,
});

const vote = (name: 'thumb-up' | 'thumb-down'): NotificationKind => ({
  icon: material(name),
  opens: 'entity',
});

const groupPost: NotificationKind = { icon: material('people'), opens: 'entity' };

const peerBoost = (pronoun: 'your' | 'a'): NotificationKind => ({
  icon: material('attach-money'),
  pronoun,
  noun: 'boost offer',
  opens: 'entity',
});

const boost: NotificationKind = {
  icon: { type: 'material-community', name: 'trending-up' },
  isImpersonal: true,
  pronoun: 'none',
  noun: 'none',
  opens: 'boost',
};

const supervelm: NotificationKind = {
  icon: material('tips-and-updates'),
  noun: 'Supervelm offer',
  opens: 'offer',
  nounOpensSame: true,
  hidesEntity: true,
};

const affiliateEarnings: NotificationKind = {
  icon: material('attach-money'),
  isImpersonal: true,
  pronoun: 'none',
  noun: 'none',
  opens: 'cashEarnings',
  hidesEntity: true,
};

export const NOTIFICATION_KINDS: Readonly<Record<NotificationType, NotificationKind>> = {
  vote_up: vote('thumb-up'),
  vote_down: vote('thumb-down'),
  comment: { icon: material('chat-bubble'), opens: 'entity' },
  tag: { icon: material('face'), opens: 'entity', nounOpensSame: true },
  revelm: { icon: material('repeat'), opens: 'entity' },
  quote: { icon: material('create'), pronoun: 'your', opens: 'entity' },
  subscribe: { icon: material('person'), pronoun: 'none', opens: 'subscriber' },
  group_queue_add: { ...groupPost, pronoun: 'none', noun: 'none' },
  group_queue_approve: groupPost,
  group_queue_reject: groupPost,
  group_invite: { icon: material('people'), pronoun: 'none', opens: 'entity' },
  wire_received: {
    icon: material('attach-money'),
    pronoun: 'amount',
    noun: 'none',
    opens: 'tokenTransactions',
  },
  boost_peer_request: peerBoost('a'),
  boost_peer_accepted: peerBoost('your'),
  boost_peer_rejected: peerBoost('your'),
  boost_accepted: boost,
  boost_rejected: boost,
  boost_completed: boost,
  token_rewards_summary: {
    icon: { type: 'ionicon', name: 'rocket' },
    isImpersonal: true,
    pronoun: 'none',
    noun: 'none',
    opens: 'tokenTransactions',
  },
  supervelm_created: { ...supervelm, pronoun: 'a' },
  supervelm_rejected: supervelm,
  supervelm_accepted: { ...supervelm, opens: 'reply' },
  supervelm_expired: { ...supervelm, pronoun: 'none' },
  supervelm_expire24h: supervelm,
  affiliate_earnings_deposited: affiliateEarnings,
  referrer_affiliate_earnings_deposited: affiliateEarnings,
  gift_card_recipient_notified: {
    icon: material('redeem'),
    pronoun: 'none',
    noun: 'none',
    opens: 'gift',
    nounOpensSame: true,
    hidesEntity: true,
  },
  post_subscription: {
    icon: material('notifications'),
    pronoun: 'none',
    opens: 'entity',
    nounOpensSame: true,
  },
};
