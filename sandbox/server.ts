/*
 * Starts a small Fastify back end on the loopback address and returns a handle to what runs behind
 * it. One state and one token store are created first and shared by the hooks, the routes and the
 * live sockets, so the handle reaches the same objects that answer the clients. A request is
 * recorded, meets the guard and the planned faults, reaches its route, and leaves through hooks
 * that add the status word and the date. Errors end in one handler that picks status and body.
 */
import type { AddressInfo } from 'node:net';

import cors from '@fastify/cors';
import { fastify, type FastifyError, type FastifyInstance, type FastifyReply } from 'fastify';
import { ZodError } from 'zod';

import { DetailedRefusal, guardRoutes } from './access';
import type { SampleOptions } from './data/fill';
import { addFaultRoutes, Faults } from './faults';
import { addContentServer } from './content/server';
import { createGraphQL } from './graphql';
import { createNetworkConfig, type NetworkConfig } from './networkConfig';
import { addAuthRoutes } from './routes/auth';
import { addBlogRoutes } from './routes/blogs';
import { addBoostRoutes } from './routes/boosts';
import { addChannelRoutes } from './routes/channels';
import { addChatRoutes } from './routes/chat';
import { addCommentRoutes } from './routes/comments';
import { addDashboardRoutes } from './routes/dashboards';
import { addFeedRoutes } from './routes/feeds';
import { addGroupRoutes } from './routes/groups';
import { addMediaRoutes } from './routes/media';
import { addNetworkRoutes } from './routes/network';
import { addNotificationRoutes } from './routes/notifications';
import { addOnboardingRoutes } from './routes/onboarding';
import { addPostListRoutes } from './routes/postLists';
import { addPostRoutes } from './routes/posts';
import { addSettingsRoutes } from './routes/settings';
import { addSupervelmRoutes } from './routes/supervelms';
import { addTextRoutes } from './routes/texts';
import { addWalletRoutes } from './routes/wallet';
import { addWebLoginRoutes, LOGIN_PATH } from './routes/webLogin';
import { openSockets } from './sockets';
import { createState, type SandboxState } from './state';
import { Refusal } from './state/Refusal';
import { Tokens } from './tokens';
import { serveWebsite } from './website';

/**
 * 1 MiB, or 1,048,576 bytes. Fastify refuses a longer body with 413 unless a route sets its own
 * limit, and `answerFailure` passes that status on.
 */
const MAX_BODY_BYTES = 1024 * 1024;
const REMEMBERED_REQUESTS = 1000;

export interface SandboxOptions extends SampleOptions {
  /** A free one without it. */
  port?: number;
  /** How long an access token lasts. */
  accessSeconds?: number;
  /** Members can sign in on the web, as in the network of a tenant. */
  webLogin?: boolean;
  /** The folder of an exported app to serve from the same address. */
  website?: string;
}

/** What reached the server. The body is there once it was read, the status once it was answered. */
export interface ReceivedRequest {
  method: string;
  /** Without the leading slash and the query, as the client names its paths. */
  path: string;
  query: unknown;
  headers: Record<string, string | string[] | undefined>;
  body: unknown;
  /**
   * Reads 200 until something sets it, since that is the default of a reply; 200 alone does not
   * prove that the request was answered.
   */
  status: number;
}

export interface Sandbox {
  /** The base address of the network; ends with a slash. */
  url: string;
  state: SandboxState;
  network: NetworkConfig;
  tokens: Tokens;
  faults: Faults;
  /** In the order of their arrival. */
  requests: ReceivedRequest[];
  close(): Promise<void>;
}

/** The network's back end in small, for this machine only. */
export async function createSandbox(options: SandboxOptions = {}): Promise<Sandbox> {
  // What is left after the four server options goes to `createState`.
  const { port = 0, accessSeconds, webLogin, website, ...sample } = options;
  const state = createState(sample);
  const network = createNetworkConfig(state);
  const tokens = new Tokens(accessSeconds);
  const requests: ReceivedRequest[] = [];

  const app = fastify({
    bodyLimit: MAX_BODY_BYTES,
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true },
  });
  const sockets = openSockets(app.server, state, tokens);
  // This closes the connection beneath each socket, which a client takes for a lost network and by
  // default answers by reconnecting.
  const faults = new Faults(tokens, () => {
    for (const socket of sockets.sockets.sockets.values()) socket.conn.close();
  });

  acceptEmptyJson(app);
  // Awaited so that its hook comes before the recording one: a preflight request is answered there
  // and does not enter `requests`.
  await app.register(cors, {
    origin: /^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/,
    credentials: true,
    methods: ['GET', 'HEAD', 'POST', 'PUT', 'DELETE'],
    exposedHeaders: ['date', 'x-velms-sms-2fa-key', 'x-velms-email-2fa-key'],
  });

  app.addHook('onRequest', async (request, reply) => {
    // The oldest entry goes before a new one comes, so the list stays at 1000 and indexes shift
    // once it is full.
    if (requests.length === REMEMBERED_REQUESTS) requests.shift();
    // A url of `/api/v2/feeds?limit=12` is kept as `api/v2/feeds`.
    requests.push({
      method: request.method,
      path: request.url.slice(1).replace(/\?.*/, ''),
      query: request.query,
      headers: request.headers,
      // A getter, because the body is not parsed yet when this hook runs; a plain value would stay
      // undefined.
      get body() {
        return request.body;
      },
      get status() {
        return reply.statusCode;
      },
    });
  });
  // Comes after the recording hook, so that refused requests are remembered too.
  guardRoutes(app, state, tokens, network);
  // Runs once the body is parsed and before the handler. The result has to be returned, as Fastify
  // waits for the promise of a hook with two parameters.
  app.addHook('preValidation', (request, reply) => faults.strike(request, reply));
  // These two versions say in words, too, that all went well.
  app.addHook('preSerialization', async ({ url }, reply, payload) =>
    /^\/api\/v[12]\//.test(url) && reply.statusCode < 400
      ? { status: 'success', ...(payload as object) }
      : payload,
  );
  app.addHook('onSend', async (request, reply) => {
    // The date follows the clock of the state, which counts seconds, while `Date` takes
    // milliseconds.
    reply.header('Date', new Date(state.now() * 1000).toUTCString());
    // Any result other than undefined takes the place of the payload.
    return faults.loseAnswer(request);
  });
  app.setErrorHandler(answerFailure);
  if (website) serveWebsite(app, website);

  addFaultRoutes(app, faults);
  addGraphQL(app, state, network);
  addContentServer(app);
  addAuthRoutes(app, state, tokens);
  addBlogRoutes(app, state);
  addBoostRoutes(app, state, network);
  addChannelRoutes(app, state);
  addChatRoutes(app, state);
  addCommentRoutes(app, state);
  addDashboardRoutes(app, state);
  addFeedRoutes(app, state);
  addGroupRoutes(app, state);
  addMediaRoutes(app, state);
  addNetworkRoutes(app, network);
  addNotificationRoutes(app, state);
  addSupervelmRoutes(app, state);
  addOnboardingRoutes(app, state);
  addPostRoutes(app, state);
  addPostListRoutes(app, state);
  addSettingsRoutes(app, state, tokens);
  addTextRoutes(app, state);
  addWalletRoutes(app, state);
  addWebLoginRoutes(app, state, tokens);

  await app.listen({ host: '127.0.0.1', port });
  // With port 0 the system picks a free one, so the number is known only after listening.
  const { port: taken } = app.server.address() as AddressInfo;

  const url = `http://127.0.0.1:${taken}/`;
  // Added this late because the login address contains the port that was taken.
  if (webLogin) {
    state.oidcProviders.push({ id: 1, name: 'Sandbox', loginUrl: url + LOGIN_PATH });
  }

  return {
    url,
    state,
    network,
    tokens,
    faults,
    requests,
    close: async () => {
      // Its own way to close would wait for browsers to let go of the server.
      sockets.engine.close();
      await app.close();
      // The library closes last, when the server no longer takes requests that could need it.
      await state.media.close();
    },
  };
}

function addGraphQL(app: FastifyInstance, state: SandboxState, network: NetworkConfig): void {
  const graphql = createGraphQL(state, network);
  app.post('/api/graphql', { config: { access: 'optional' } }, async (request, reply) => {
    const { member, present } = request;
    const response = await graphql.handleNodeRequestAndResponse(request, reply, {
      member,
      present,
    });
    // The answer goes out as a string, for which Fastify skips `preSerialization`, so no status
    // word is mixed into it.
    return reply
      .code(response.status)
      .type('application/json')
      .send(await response.text());
  });
}

/** Clients name the type of every body, also where there is none. */
function acceptEmptyJson(app: FastifyInstance): void {
  // The two arguments make the parser refuse bodies that try to set `__proto__` or
  // `constructor.prototype`.
  const parse = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) => {
    if (body === '') done(null, {});
    else void parse(request, String(body), done);
  });
}

/**
 * The checks run from the most specific error to the least. A failed validation lists every issue
 * and repeats the first as the message.
 */
function answerFailure(error: FastifyError | Error, _request: unknown, reply: FastifyReply) {
  if (error instanceof ZodError) {
    const errors = error.issues.map(({ path, message }) => ({
      field: path.join('.'),
      message: `${path.join('.')}: ${message}`,
    }));
    return reply.code(400).send({ status: 'error', message: errors[0]?.message, errors });
  }
  if (error instanceof DetailedRefusal) {
    const { status, message, details, headers } = error;
    return reply
      .code(status)
      .headers(headers)
      .send({ status: 'error', message, ...details });
  }
  // Fastify's own errors bring a `statusCode`; an error without one counts as 500.
  const status =
    error instanceof Refusal ? error.status : 'statusCode' in error ? error.statusCode : 500;
  if (status && status < 500) {
    return reply.code(status).send({ status: 'error', message: error.message });
  }
  // The details go to the error output only, and the client gets an empty object.
  process.stderr.write(`${error.stack}\n`);
  return reply.code(500).send({});
}
