import type { FastifyInstance } from 'fastify';

import type { SandboxState } from '../state';
import type { ByGuid } from './byGuid';

/** The offers for paid replies. They are made, and answered, with posts. */
export function addSupervelmRoutes(app: FastifyInstance, { supervelms }: SandboxState): void {
  app.get<ByGuid>('/api/v3/supervelm/:guid', ({ viewer, present, params }) => [
    present.supervelm(supervelms.getVisible(viewer.guid, params.guid)),
  ]);
  app.post<ByGuid>('/api/v3/supervelm/:guid/reject', ({ viewer, params }) => {
    supervelms.reject(viewer.guid, params.guid);
    return {};
  });
  app.post<ByGuid>('/api/v3/supervelm/:guid/accept-live', ({ viewer, params }) => {
    supervelms.accept(viewer.guid, params.guid, null);
    return {};
  });
}
