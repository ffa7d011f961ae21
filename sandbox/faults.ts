import { setTimeout as wait } from 'node:timers/promises';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { z } from 'zod';

import type { Tokens } from './tokens';

const faultRule = z.strictObject({
  /** The path that fails, without its parameters; `*` stands for any text. */
  path: z.string(),
  method: z.string().toUpperCase().optional(),
  /** The name of the GraphQL operation that fails, on the path api/graphql. */
  operation: z.string().optional(),
  /** Milliseconds to wait before anything else happens. */
  delay: z.number().nonnegative().optional(),
  /** Close the connection without a reply. */
  drop: z.boolean().optional(),
  /** Do what was asked, and close the connection without a reply. */
  loseAnswer: z.boolean().optional(),
  /** Answer with this status, body and headers instead of doing what was asked. */
  status: z.int().min(200).max(599).optional(),
  body: z.record(z.string(), z.unknown()).optional(),
  headers: z.record(z.string(), z.string()).optional(),
  /** How many requests fail; without it all do. */
  times: z.int().positive().optional(),
  /** Only each request of that number fails: the third, the sixth and so on for 3. */
  every: z.int().positive().default(1),
});

export type FaultRule = z.input<typeof faultRule>;

/** Failures on demand, so that every way in which a network lets its users down can be walked. */
export class Faults {
  private rules: (z.output<typeof faultRule> & { pattern: RegExp; met: number })[] = [];
  private readonly unanswered = new WeakSet<FastifyRequest>();

  constructor(
    private readonly tokens: Tokens,
    private readonly closeSockets: () => void,
  ) {}

  /** Answers a function that ends the fault. */
  add(rule: FaultRule): () => void {
    const added = { ...faultRule.parse(rule), pattern: patternOf(rule.path), met: 0 };
    this.rules.push(added);
    return () => {
      this.rules = this.rules.filter((each) => each !== added);
    };
  }

  clear(): void {
    this.rules = [];
  }

  /** Every access token is refused until it is refreshed. */
  expireTokens(): void {
    this.tokens.expireAccessTokens();
  }

  /** No session can be refreshed: its member has to sign in again. */
  endSessions(): void {
    this.tokens.expireAccessTokens();
    this.tokens.expireRefreshTokens();
  }

  /** Live connections break off, as when a phone changes its network. */
  dropSockets(): void {
    this.closeSockets();
  }

  /** Lets a request fail when a rule says so; a request that is only slow goes on. */
  async strike(request: FastifyRequest, reply: FastifyReply): Promise<FastifyReply | undefined> {
    const rule = this.rules.find((each) => matches(each, request) && ++each.met % each.every === 0);
    if (!rule) return undefined;
    if (rule.times !== undefined && --rule.times === 0) {
      this.rules = this.rules.filter((each) => each !== rule);
    }
    if (rule.delay) await wait(rule.delay);
    if (rule.drop) {
      reply.hijack();
      request.raw.socket.destroy();
      return reply;
    }
    if (rule.loseAnswer) this.unanswered.add(request);
    if (!rule.status) return undefined;
    return reply
      .code(rule.status)
      .headers(rule.headers ?? {})
      .send(rule.body ?? {});
  }

  /** Closes the connection over which an answer was to go that is to be lost. */
  loseAnswer(request: FastifyRequest): void {
    if (!this.unanswered.has(request)) return;
    // Where nothing at all has come back, browsers send a request again by themselves.
    request.raw.socket.end('HTTP/1.1 200 OK\r\ncontent-length: 1\r\n\r\n');
  }
}

/** The same over HTTP, for whoever tries the app by hand. */
export function addFaultRoutes(app: FastifyInstance, faults: Faults): void {
  const actions = {
    'expire-tokens': () => faults.expireTokens(),
    'end-sessions': () => faults.endSessions(),
    'drop-sockets': () => faults.dropSockets(),
  };
  const config = { access: 'none' } as const;

  app.post('/sandbox/faults', { config }, (request) => {
    faults.add(faultRule.parse(request.body));
    return {};
  });
  app.delete('/sandbox/faults', { config }, () => {
    faults.clear();
    return {};
  });
  for (const [name, act] of Object.entries(actions)) {
    app.post(`/sandbox/faults/${name}`, { config }, () => {
      act();
      return {};
    });
  }
}

function patternOf(path: string): RegExp {
  const parts = path.replace(/^\/|\/$/g, '').split('*');
  return new RegExp(`^/${parts.map((part) => part.replace(/\W/g, '\\$&')).join('.*')}/?$`);
}

function matches(
  rule: { pattern: RegExp; method?: string; operation?: string },
  request: FastifyRequest,
): boolean {
  return (
    rule.pattern.test(pathOf(request)) &&
    (!rule.method || rule.method === request.method) &&
    (!rule.operation || rule.operation === operationOf(request.body))
  );
}

function pathOf({ url }: FastifyRequest): string {
  return url.split('?', 1)[0] ?? url;
}

function operationOf(body: unknown): string | undefined {
  const query = z.object({ query: z.string() }).safeParse(body).data?.query;
  return /\b(?:query|mutation)\s+(\w+)/.exec(query ?? '')?.[1];
}
