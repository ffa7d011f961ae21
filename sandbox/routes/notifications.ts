import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid } from '../data/records';
import type { SandboxState } from '../state';

export function addNotificationRoutes(app: FastifyInstance, state: SandboxState): void {
  const { notifications, groups, posts } = state;
  /** When a member last looked into a group, as "member:group". */
  const read = new Map<string, number>();
  const devices = new Map<string, Guid>();

  app.get('/api/v3/notifications/unread-count', ({ viewer }) => ({
    count: notifications.unreadCount(viewer.guid),
  }));

  app.post('/api/v3/notifications/push/token', ({ viewer, body }) => {
    const { token } = z.object({ service: z.string(), token: z.string().min(1) }).parse(body);
    devices.set(token, viewer.guid);
    return { status: 'success' };
  });
  /** Nothing reaches a phone from here, so it is enough that the sender knows one. */
  app.post('/api/v3/notifications/push/manual-send', ({ body }) => {
    z.object({ token: z.string().min(1), title: z.string(), uri: z.url() }).parse(body);
    return { status: 'success' };
  });
  app.delete<{ Params: { token: string } }>(
    '/api/v3/notifications/push/token/:token',
    ({ viewer, params }) => {
      if (devices.get(params.token) === viewer.guid) devices.delete(params.token);
      return { status: 'success' };
    },
  );

  /** One for each group with posts that the member has not seen. */
  app.get('/api/v2/notifications/markers', ({ viewer }) => ({
    markers: groups.of(viewer.guid).map(({ guid }) => {
      const newest = posts.ofGroup(guid, viewer.guid)[0]?.time_created ?? 0;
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
      .object({ entity_guid: z.string(), entity_type: z.string(), marker: z.string() })
      .parse(body);
    read.set(`${viewer.guid}:${entity_guid}`, state.now());
    return {};
  });
}
