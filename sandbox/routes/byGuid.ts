import type { FastifyInstance } from 'fastify';

import type { Guid } from '../data/records';

/** For paths that name one thing. */
export interface ByGuid {
  Params: { guid: Guid };
}

/** Many paths switch something on with one method and off again with DELETE. */
export function addSwitch(
  app: FastifyInstance,
  method: 'PUT' | 'POST',
  url: `${string}/:guid`,
  set: (viewer: Guid, guid: Guid, on: boolean) => void,
): void {
  app.route<ByGuid>({
    method: [method, 'DELETE'],
    url,
    handler: (request) => {
      set(request.viewer.guid, request.params.guid, request.method === method);
      return {};
    },
  });
}
