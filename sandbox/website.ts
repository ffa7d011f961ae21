import { existsSync } from 'node:fs';
import path from 'node:path';

import staticFiles from '@fastify/static';
import type { FastifyInstance } from 'fastify';

/**
 * Serves the exported app beside the back end. Where the back end has no route, the app has a file
 * or a screen.
 */
export function serveWebsite(app: FastifyInstance, folder: string): void {
  void app.register(staticFiles, { root: folder, serve: false, preCompressed: true });
  app.setNotFoundHandler(({ method, url }, reply) => {
    if (method !== 'GET' || url.startsWith('/api/')) {
      return reply.code(404).send({ message: `There is no ${method} ${url}` });
    }
    const { pathname } = new URL(url, 'http://localhost');
    return path.extname(pathname) && existsSync(path.join(folder, pathname))
      ? reply.sendFile(pathname, { immutable: true, maxAge: '1y' })
      : reply.sendFile('index.html', { cacheControl: false });
  });
}
