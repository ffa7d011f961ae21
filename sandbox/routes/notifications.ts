/*
 * Lists notifications, keeps the tokens of devices, marks groups as seen and stores what members
 * want to be told about by push and by mail. Notifications themselves come from the shared state,
 * while tokens, read times and choices sit in maps created when the routes are registered, so they
 * start empty with each new app. Choices are stored as departures from a default: reading merges
 * the two, and writing accepts just the names that the tables here list.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid } from '../data/records';
import { pageAfter } from '../pages';
import type { SandboxState } from '../state';
import { PerMember } from '../state/PerMember';
import { Refusal } from '../state/Refusal';

export function addNotificationRoutes(app: FastifyInstance, state: SandboxState): void {
  const { notifications, groups, posts } = state;
  /** When a member last looked into a group, as "member:group". */
  const read = new Map<string, number>();
  // Device tokens and the member each belongs to. A token has one owner at a time, so registering
  // it again under another member moves it.
  const devices = new Map<string, Guid>();

  app.get('/api/v3/notifications/unread-count', ({ viewer }) => ({
    count: notifications.unreadCount(viewer.guid),
  }));

  app.get('/api/v3/notifications/list', ({ viewer, present, query }) => {
    const { filter } = z.object({ filter: z.string().default('') }).parse(query);
    const { items, next } = pageAfter(notifications.of(viewer.guid, filter), query);
    return {
      notifications: items.map((notification) => present.notification(notification)),
      'load-next': next,
    };
  });
  app.put<{ Params: { urn: string } }>('/api/v3/notifications/read/:urn', ({ viewer, params }) => {
    notifications.markRead(viewer.guid, params.urn);
    return {};
  });

  addNotificationSettings(app);

  app.post('/api/v3/notifications/push/token', ({ viewer, body }) => {
    const { token } = z
      .strictObject({ service: z.enum(['apns', 'fcm']), token: z.string().min(1) })
      .parse(body);
    devices.set(token, viewer.guid);
    return { status: 'success' };
  });
  /** Nothing reaches a phone from here, so it is enough that the sender knows one. */
  app.post('/api/v3/notifications/push/manual-send', ({ body }) => {
    // Parsed for the check alone: a malformed body fails, and the result is not used.
    z.strictObject({ token: z.string().min(1), title: z.string(), uri: z.url() }).parse(body);
    return { status: 'success' };
  });
  app.delete<{ Params: { token: string } }>(
    '/api/v3/notifications/push/token/:token',
    ({ viewer, params }) => {
      // A token that is unknown or belongs to another member stays as it is, and the answer is
      // still a success.
      if (devices.get(params.token) === viewer.guid) devices.delete(params.token);
      return { status: 'success' };
    },
  );

  /** One for each group with posts that the member has not seen. */
  app.get('/api/v2/notifications/markers', ({ viewer }) => ({
    markers: groups.of(viewer.guid).map(({ guid }) => {
      // Takes the first post as the newest, so ofGroup has to return the latest one first. A group
      // without posts gets 0.
      const newest = posts.ofGroup(guid, viewer.guid)[0]?.time_created ?? 0;
      // Each of the viewer's groups yields a marker, seen or not; the two times tell them apart. A
      // newest of 900 against a seen of 700 means there are unseen posts, and marking the group as
      // read at 1000 settles it.
      const seen = read.get(`${viewer.guid}:${guid}`) ?? 0;
      return {
        user_guid: viewer.guid,
        entity_guid: guid,
        entity_type: 'group',
        marker: 'activity',
        updated_timestamp: newest,
        read_timestamp: seen,
      };
    }),
  }));
  app.post('/api/v2/notifications/markers/read', ({ viewer, body }) => {
    const { entity_guid } = z
      .strictObject({ entity_guid: z.string(), entity_type: z.string(), marker: z.string() })
      .parse(body);
    // The key must be built just as the markers route builds it. The time has to come from the
    // clock that stamps the posts, or the two could not be compared. entity_type and marker are
    // required but do not affect what is stored.
    read.set(`${viewer.guid}:${entity_guid}`, state.now());
    return {};
  });
}

/**
 * Serves both as the list that members see and as the names the POST route accepts, so a new group
 * needs adding only here. "all" is stored like the others; switching it leaves their values alone.
 */
const PUSH_GROUPS = [
  'all',
  'votes',
  'tags',
  'subscriptions',
  'comments',
  'revelms',
  'groups',
  'chats',
  'wires',
  'boosts',
  'tokens',
  'community_updates',
];

/** What a member can be written about, and how it is until they say something else. */
const MAILS: Record<string, Record<string, string>> = {
  when: { unread_notifications: 'periodically', wire_received: '1', boost_completed: '1' },
  with: {
    top_posts: 'weekly',
    channel_improvement_tips: '1',
    posts_missed_since_login: '1',
    new_channels: '1',
  },
  global: { velms_news: '1', velms_tips: '1', exclusive_promotions: '' },
};

/** What reaches a member outside of the app. */
function addNotificationSettings(app: FastifyInstance): void {
  // Both stores hold just what members have set, so a changed default reaches those who never
  // chose.
  const pushes = new PerMember<boolean>();
  const mails = new PerMember<string>();

  app.get('/api/v3/notifications/push/settings', ({ viewer }) => ({
    settings: PUSH_GROUPS.map((notification_group) => ({
      notification_group,
      enabled: pushes.get(viewer.guid, notification_group) ?? true,
    })),
  }));
  app.post<{ Params: { group: string } }>(
    '/api/v3/notifications/push/settings/:group',
    ({ viewer, params, body }) => {
      const group = z.enum(PUSH_GROUPS).parse(params.group);
      // The reading route uses ?? for its default, so a stored false stays false and is not turned
      // back into true.
      pushes.set(viewer.guid, group, z.strictObject({ enabled: z.boolean() }).parse(body).enabled);
      return {};
    },
  );

  app.get('/api/v2/settings/emails', ({ viewer }) => ({
    notifications: Object.entries(MAILS).flatMap(([campaign, topics]) =>
      Object.entries(topics).map(([topic, value]) => ({
        guid: `${campaign}:${topic}`,
        user_guid: viewer.guid,
        campaign,
        topic,
        value: mails.get(viewer.guid, `${campaign}:${topic}`) ?? value,
      })),
    ),
  }));
  app.post('/api/v2/settings/emails', ({ viewer, body }) => {
    // Changes are nested by campaign and topic, as in MAILS: { when: { wire_received: "0" } } is
    // stored under "when:wire_received", the same key that the list gives out as guid.
    const changes = z.record(z.string(), z.record(z.string(), z.string()));
    const { notifications } = z.strictObject({ notifications: changes }).parse(body);
    for (const [campaign, topics] of Object.entries(notifications)) {
      for (const [topic, value] of Object.entries(topics)) {
        // Compared with undefined, so a topic counts as known by being listed, whatever its
        // default is. The optional chaining covers a campaign that is not listed at all.
        if (MAILS[campaign]?.[topic] === undefined) throw new Refusal(400, 'Unknown topic');
        mails.set(viewer.guid, `${campaign}:${topic}`, value);
      }
    }
    return {};
  });
}
