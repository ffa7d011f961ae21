/*
 * Talks to a running sandbox as one member, over HTTP and over sockets. Signing in stores the
 * tokens, and later requests and connections take the access token from there. Sockets opened here
 * are collected until `close` disconnects them, and `hear` turns the next event of one into a
 * promise.
 */
import { request } from 'node:http';

import { io, type Socket } from 'socket.io-client';

import { SAMPLE_PASSWORD } from './data/members';
import type { Grant } from './tokens';

export interface Reply<Body> {
  status: number;
  headers: Record<string, string | string[] | undefined>;
  /** What came as JSON. */
  body: Body;
  /**
   * The raw answer, whatever its type; `body` is undefined unless the content type mentions JSON.
   */
  bytes: Buffer;
}

/**
 * The plainest of clients, for the sandbox's own tests. It uses Node's HTTP because React Native
 * replaces `fetch` there.
 */
export class Caller {
  token = '';
  refreshToken = '';
  private readonly sockets: Socket[] = [];

  constructor(readonly url: string) {}

  static async signIn(url: string, username: string): Promise<Caller> {
    const caller = new Caller(url);
    const { body } = await caller.askForToken(username);
    caller.token = body.access_token;
    caller.refreshToken = body.refresh_token;
    return caller;
  }

  askForToken(username: string, password = SAMPLE_PASSWORD, headers = {}): Promise<Reply<Grant>> {
    const credentials = { grant_type: 'password', client_id: 'mobile', username, password };
    return this.call('POST', 'api/v3/oauth/token', credentials, headers);
  }

  get<Body = unknown>(path: string, headers = {}): Promise<Reply<Body>> {
    return this.call('GET', path, undefined, headers);
  }

  call<Body = unknown>(
    method: string,
    path: string,
    body: object = {},
    headers: Record<string, string> = {},
  ): Promise<Reply<Body>> {
    // A GET sends no body, a Buffer goes out as it is, and anything else becomes JSON.
    const content = method === 'GET' ? '' : Buffer.isBuffer(body) ? body : JSON.stringify(body);
    return new Promise((resolve, reject) => {
      // The caller's headers come last, so one spelled in the same lower case replaces a default,
      // such as the content type of an upload.
      const sent = request(new URL(path, this.url), {
        method,
        headers: {
          'content-type': 'application/json',
          'content-length': Buffer.byteLength(content),
          ...(this.token && { authorization: `Bearer ${this.token}` }),
          ...headers,
        },
      });
      // A status such as 404 still resolves; what rejects is a failed connection.
      sent.on('error', reject);
      sent.on('response', (reply) => {
        const chunks: Buffer[] = [];
        reply.on('error', reject);
        reply.on('data', (chunk: Buffer) => chunks.push(chunk));
        reply.on('end', () => {
          const bytes = Buffer.concat(chunks);
          const isJson = reply.headers['content-type']?.includes('json');
          resolve({
            status: reply.statusCode ?? 0,
            headers: reply.headers,
            body: isJson ? JSON.parse(bytes.toString()) : undefined,
            bytes,
          });
        });
      });
      sent.end(content);
    });
  }

  /**
   * The token is read at this moment, so sign in first: a later change of `token` does not reach a
   * socket already made.
   */
  connect(): Socket {
    const socket = io(this.url, {
      path: '/api/sockets/socket.io',
      transports: ['websocket'],
      reconnectionDelay: 10,
      auth: { accessToken: this.token },
    });
    this.sockets.push(socket);
    return socket;
  }

  close(): void {
    for (const socket of this.sockets) socket.disconnect();
  }
}

/** The values of the next event of that name. */
export function hear(socket: Socket, event: string): Promise<unknown[]> {
  return new Promise((resolve) => {
    socket.once(event, (...values: unknown[]) => resolve(values));
  });
}
