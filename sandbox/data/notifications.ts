/*
 * Turns a hand-written list of events into notification records for one member, ada. Entries name
 * people, posts, offers and comments by readable keys, and addNotifications resolves these to
 * guids through the network and the comments already in the state, so the list itself holds no
 * guid. Whatever an entry refers to has to be added before addNotifications runs. Ages are counted
 * back from the sandbox clock, which keeps the list equally recent whenever the sandbox starts.
 */
import { urnOf } from '../state/Comments';
import type { SampleNetwork } from './SampleNetwork';
import { secondsAgo, type Ago } from './samples';

/**
 * One line of the list before its names are resolved. The receiver is missing here because
 * addNotifications sends them all to ada.
 */
interface SampleNotification {
  /**
   * A plain string, so the compiler does not catch a misspelt type; it is copied to the record as
   * it stands.
   */
  type: string;
  /**
   * A username, looked up with network.member. Channels such as velms and repaircafe go through
   * the same lookup as people.
   */
  from: string;
  /** The key of a sample, the name of a channel or group, or the text of a comment. */
  about: string;
  /**
   * Age relative to state.now(), not a date. The list runs from the newest ('4m') to the oldest
   * ('35d'), and records are added in that order.
   */
  ago: Ago;
  /**
   * Left out means unread. In this list the nine newest entries, up to '7h', are unread and those
   * from '11h' on are read.
   */
  read?: boolean;
  /** Others who did the same. */
  merged?: string[];
  /**
   * The shape depends on the type. Only comment_excerpt is interpreted here, to find the comment
   * it quotes; other values pass through unchanged. A wire in usd has a number as its amount,
   * while one in tokens has a string, as its digits go beyond the range in which a JavaScript
   * number holds every integer exactly.
   */
  data?: Record<string, unknown>;
}

/** What Ada finds in her list: everything that a member is ever told. */
const notifications: SampleNotification[] = [
  { type: 'vote_up', from: 'ruth', about: 'ridge', ago: '4m', merged: ['ines', 'sam', 'tomas'] },
  {
    type: 'comment',
    from: 'ines',
    about: 'ridge',
    ago: '9m',
    data: {
      is_reply: false,
      comment_excerpt: 'Take me along next time. I will carry the sandwiches.',
    },
  },
  { type: 'quote', from: 'kofi', about: 'waltz', ago: '50m' },
  {
    type: 'vote_up',
    from: 'elif',
    about: 'Mine. It was the one with no path.',
    ago: '55m',
  },
  { type: 'supervelm_created', from: 'ruth', about: 'new offer', ago: '1h' },
  { type: 'group_invite', from: 'hana', about: 'Yarn & Yap', ago: '2h' },
  { type: 'subscribe', from: 'yuki', about: 'ada', ago: '3h', merged: ['kofi'] },
  { type: 'supervelm_rejected', from: 'grace', about: 'declined offer', ago: '4h' },
  { type: 'tag', from: 'elif', about: 'atlas', ago: '7h' },
  { type: 'revelm', from: 'repaircafe', about: 'map', ago: '11h', merged: ['ruth'], read: true },
  { type: 'supervelm_expired', from: 'hana', about: 'forgotten offer', ago: '20h', read: true },
  { type: 'boost_accepted', from: 'velms', about: 'running boost', ago: '1d', read: true },
  {
    type: 'wire_received',
    from: 'ruth',
    about: 'ruth',
    ago: '1d',
    read: true,
    data: { method: 'usd', amount: 500 },
  },
  {
    type: 'token_rewards_summary',
    from: 'velms',
    about: 'ada',
    ago: '1d',
    read: true,
    data: { tokens_formatted: '1.25' },
  },
  { type: 'supervelm_accepted', from: 'kofi', about: 'answered offer', ago: '1d', read: true },
  { type: 'supervelm_expire24h', from: 'linus', about: 'missed offer', ago: '1d', read: true },
  {
    type: 'vote_up',
    from: 'grace',
    about: 'map',
    ago: '2d',
    read: true,
    merged: ['noor', 'mateo', 'hana', 'yuki', 'priya'],
  },
  { type: 'vote_up', from: 'tomas', about: 'every-map-is-a-letter', ago: '2d', read: true },
  {
    type: 'wire_received',
    from: 'ines',
    about: 'ines',
    ago: '3d',
    read: true,
    data: { method: 'tokens', amount: '2500000000000000000' },
  },
  { type: 'post_subscription', from: 'ruth', about: 'swim', ago: '3d', read: true },
  { type: 'vote_down', from: 'cheapshoes', about: 'map-link', ago: '4d', read: true },
  { type: 'group_queue_add', from: 'repaircafe', about: 'map', ago: '5d', read: true },
  { type: 'group_queue_approve', from: 'repaircafe', about: 'map', ago: '5d', read: true },
  { type: 'group_queue_reject', from: 'repaircafe', about: 'map-link', ago: '6d', read: true },
  { type: 'boost_peer_request', from: 'sam', about: 'running boost', ago: '7d', read: true },
  { type: 'boost_peer_accepted', from: 'sam', about: 'running boost', ago: '8d', read: true },
  { type: 'boost_peer_rejected', from: 'priya', about: 'rejected boost', ago: '9d', read: true },
  { type: 'boost_rejected', from: 'velms', about: 'rejected boost', ago: '11d', read: true },
  {
    type: 'affiliate_earnings_deposited',
    from: 'velms',
    about: 'ada',
    ago: '20d',
    read: true,
    data: { amount_usd: '3.20' },
  },
  {
    type: 'referrer_affiliate_earnings_deposited',
    from: 'velms',
    about: 'ada',
    ago: '21d',
    read: true,
    data: { amount_usd: '0.80' },
  },
  { type: 'boost_completed', from: 'velms', about: 'completed boost', ago: '35d', read: true },
];

/**
 * Needs the members, posts, comments, groups, offers and boosts named in the list to be present
 * already, since names are resolved while the records are made and not later.
 */
export function addNotifications(network: SampleNetwork): void {
  const { state } = network;
  const to = network.member('ada');
  // Compares the whole text exactly, so rewording a sample comment without changing the list
  // breaks the link between them. If two comments have the same text, the first one in the store
  // is taken. Without a match the result is undefined, which both callers below allow for.
  const findComment = (text: unknown) =>
    state.comments.all().find(({ description }) => description === text);
  // The defaults let an entry leave out what it does not need: it then counts as unread, with
  // nobody merged and empty data.
  for (const { type, from, about, ago, read = false, merged = [], data = {} } of notifications) {
    // Made ahead of the record because it is needed twice, as the guid and inside the urn.
    const guid = state.newGuid();
    // Finds the comment that the news itself is about, while entity_guid points to what was
    // commented on. For the entry from ines, about is 'ridge' and the excerpt is her comment, so
    // the record gets the post's guid and, if the comment is found, its urn as comment_urn.
    const news = findComment(data.comment_excerpt);
    // For entity_guid the text of a comment is tried before network.entity, so a comment reading
    // exactly like a sample's key would win over that sample. merged_count leaves out the sender:
    // the first entry, from ruth with ines, sam and tomas merged, gets 3 and not 4. When a comment
    // is found, data is spread into a new object, so the list above stays unchanged.
    state.notifications.add({
      guid,
      urn: `urn:notification:${guid}`,
      type,
      from_guid: network.member(from),
      to_guid: to,
      entity_guid: findComment(about)?.guid ?? network.entity(about),
      data: news ? { ...data, comment_urn: urnOf(news) } : data,
      merged_from_guids: merged.map((username) => network.member(username)),
      merged_count: merged.length,
      created_timestamp: state.now() - secondsAgo(ago),
      read,
    });
  }
}
