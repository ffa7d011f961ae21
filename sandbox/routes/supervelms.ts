/*
 * Lists the offers that a member has received or sent, and lets them be read, rejected, or
 * accepted without a post. Both boxes run through one list function and differ only in which guid
 * of the offer has to be the viewer's. The minimum amounts sit on the member record and are
 * replaced as a whole.
 */
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid } from '../data/records';
import type { SandboxState } from '../state';
import type { ByGuid } from './byGuid';

/** The offers for paid replies. They are made, and answered, with posts. */
const listQuery = z.object({
  status: z.coerce.number().optional(),
  offset: z.coerce.number().default(0),
  limit: z.coerce.number().default(12),
});

const settings = z.strictObject({
  min_cash: z.number().positive(),
  min_offchain_tokens: z.number().positive(),
});

export function addSupervelmRoutes(app: FastifyInstance, state: SandboxState): void {
  const { supervelms } = state;

  for (const [box, side] of [
    ['inbox', 'receiver_guid'],
    ['outbox', 'sender_guid'],
  ] as const) {
    const list = (viewer: Guid, query: unknown) => {
      const { status, offset, limit } = listQuery.parse(query);
      // No status and a status of 0 both mean "do not filter". The filter makes a new array, so
      // reversing it leaves the stored order alone.
      const all = supervelms
        .all()
        .filter((offer) => offer[side] === viewer && (!status || offer.status === status))
        .reverse();
      // The count uses the full list and ignores offset and limit. An offset of 12 with a limit of
      // 12 gives rows 12 to 23.
      return { all, page: all.slice(offset, offset + limit) };
    };
    app.get(`/api/v3/supervelm/${box}`, ({ viewer, present, query }) =>
      list(viewer.guid, query).page.map((offer) => present.supervelm(offer)),
    );
    app.get(`/api/v3/supervelm/${box}/count`, ({ viewer, query }) => ({
      count: list(viewer.guid, query).all.length,
    }));
  }
  app.get('/api/v3/supervelm/settings', ({ viewer }) => viewer.supervelm_settings);
  app.post('/api/v3/supervelm/settings', ({ viewer, body }) => {
    viewer.supervelm_settings = settings.parse(body);
    return {};
  });

  // Answers with a list of one. Fastify prefers fixed paths to parameters, so 'inbox' or
  // 'settings' is not taken for a guid.
  app.get<ByGuid>('/api/v3/supervelm/:guid', ({ viewer, present, params }) => [
    present.supervelm(supervelms.getVisible(viewer.guid, params.guid)),
  ]);
  app.post<ByGuid>('/api/v3/supervelm/:guid/reject', ({ viewer, params }) => {
    supervelms.reject(viewer.guid, params.guid);
    return {};
  });
  app.post<ByGuid>('/api/v3/supervelm/:guid/accept-live', ({ viewer, params }) => {
    // Null stands where the posting route passes the guid of the answering post.
    supervelms.accept(viewer.guid, params.guid, null);
    return {};
  });
}
