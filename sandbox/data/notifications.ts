import type { SampleNetwork } from './SampleNetwork';
import { secondsAgo, type Ago } from './samples';

interface SampleNotification {
  type: string;
  from: string;
  /** The key of a post, or the name of a channel or group. */
  about: string;
  ago: Ago;
  read?: boolean;
  /** Others who did the same. */
  merged?: string[];
  data?: Record<string, unknown>;
}

/** What Ada finds in her list. */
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
  { type: 'group_invite', from: 'hana', about: 'Yarn & Yap', ago: '2h' },
  { type: 'subscribe', from: 'yuki', about: 'ada', ago: '3h', merged: ['kofi'] },
  { type: 'tag', from: 'elif', about: 'atlas', ago: '7h' },
  { type: 'revelm', from: 'repaircafe', about: 'map', ago: '11h', merged: ['ruth'], read: true },
  { type: 'boost_accepted', from: 'velms', about: 'map', ago: '1d', read: true },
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
  {
    type: 'vote_up',
    from: 'grace',
    about: 'map',
    ago: '2d',
    read: true,
    merged: ['noor', 'mateo', 'hana', 'yuki', 'priya'],
  },
  { type: 'post_subscription', from: 'ruth', about: 'swim', ago: '3d', read: true },
  { type: 'boost_rejected', from: 'velms', about: 'map-link', ago: '11d', read: true },
  { type: 'boost_completed', from: 'velms', about: 'map', ago: '35d', read: true },
];

export function addNotifications(network: SampleNetwork): void {
  const { state } = network;
  const to = network.member('ada');
  for (const { type, from, about, ago, read = false, merged = [], data = {} } of notifications) {
    const guid = state.newGuid();
    state.notifications.add({
      guid,
      urn: `urn:notification:${guid}`,
      type,
      from_guid: network.member(from),
      to_guid: to,
      entity_guid: network.entity(about),
      data,
      merged_from_guids: merged.map((username) => network.member(username)),
      merged_count: merged.length,
      created_timestamp: state.now() - secondsAgo(ago),
      read,
    });
  }
}
