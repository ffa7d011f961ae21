import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';
import { z } from 'zod';

import type { Guid } from '../data/records';
import { sendPage } from '../sendPage';
import type { SandboxState } from '../state';
import { Refusal } from '../state/Refusal';
import type { Tokens } from '../tokens';

export const LOGIN_PATH = 'api/v3/authenticate/oidc/login';
const RETURN_PATH = 'api/v3/authenticate/oidc/callback';
const PROVIDER_PATH = 'sandbox/provider';

const open = { config: { access: 'none' } } as const;

/**
 * Signing in on the web: the network sends its visitor to a provider, which knows who it is and sends
 * them back. The provider is the same server under another name, so that browsers keep the two apart.
 */
export function addWebLoginRoutes(app: FastifyInstance, state: SandboxState, tokens: Tokens): void {
  /** What the provider tells the network, by a code that serves once. */
  const visitors = new Map<string, Guid>();

  app.get(`/${LOGIN_PATH}`, open, ({ host }, reply) => {
    const { port } = new URL(`http://${host}`);
    return reply.redirect(`http://localhost:${port}/${PROVIDER_PATH}?network=${host}`);
  });

  app.get(`/${PROVIDER_PATH}`, open, ({ query }, reply) => {
    const { network } = z.object({ network: z.string().regex(/^127\.0\.0\.1:\d+$/) }).parse(query);
    const members = state.members.all().filter(({ password }) => password);
    const links = members.slice(0, 8).map(({ guid, name }) => {
      const code = randomUUID();
      visitors.set(code, guid);
      return `<a href="http://${network}/${RETURN_PATH}?code=${code}">${name}</a>`;
    });
    return sendPage(reply, `<h1>Who are you?</h1>${links.join('')}`);
  });

  app.get(`/${RETURN_PATH}`, open, ({ query }, reply) => {
    const { code } = z.object({ code: z.string() }).parse(query);
    const guid = visitors.get(code);
    if (!guid) throw new Refusal(403, 'The login has expired');
    visitors.delete(code);
    // A browser takes no cookie from a server that another site has led a frame to; a script may set it.
    const cookie = `velms_sess=${tokens.issueWebSession(guid)}; path=/`;
    return sendPage(reply, `<h1>Welcome</h1><script>document.cookie = '${cookie}'</script>`);
  });
}
