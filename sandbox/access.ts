import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Member } from './data/records';
import type { NetworkConfig } from './networkConfig';
import { Presenter } from './Presenter';
import type { SandboxState } from './state';
import { Refusal } from './state/Refusal';
import type { Tokens } from './tokens';

declare module 'fastify' {
  interface FastifyRequest {
    /** Who asks; null for a visitor. */
    member: Member | null;
    /** The same on paths that are closed to visitors. */
    viewer: Member;
    /** Puts records together for whoever asks. */
    present: Presenter;
  }

  interface FastifyContextConfig {
    /**
     * Without it only members get through. `optional`: visitors as well, but no credentials that
     * have expired. `none`: credentials are not looked at.
     */
    access?: 'optional' | 'none';
    /** What the network must have granted. */
    permission?: string;
    /** Members have to confirm their e-mail address first. */
    confirmed?: boolean;
  }
}

/** A refusal that tells the client more than its message. */
export class DetailedRefusal extends Refusal {
  constructor(
    status: number,
    message: string,
    readonly details: Record<string, unknown>,
    readonly headers: Record<string, string> = {},
  ) {
    super(status, message);
  }
}

/** Refuses what the network has not granted. */
export function checkPermission({ permissions }: NetworkConfig, permission: string): void {
  if (!permissions.includes(permission)) {
    throw new Refusal(403, `Fordidden: ${permission} is not assigned`);
  }
}

/** Finds out who asks, and lets nobody in who may not. */
export function guardRoutes(
  app: FastifyInstance,
  state: SandboxState,
  tokens: Tokens,
  network: NetworkConfig,
): void {
  function identify({ headers }: FastifyRequest): Member | null {
    const webSession = headers['x-session-token'];
    const bearer = headers.authorization?.replace(/^Bearer /, '');
    if (!webSession && !bearer) return null;
    const guid = bearer ? tokens.memberOf(bearer) : tokens.memberOfWebSession(String(webSession));
    const member = guid && state.members.find(guid);
    if (!member) throw new Refusal(401, 'Your session has expired');
    return member;
  }

  app.decorateRequest('member', null);
  app.decorateRequest('viewer', {
    getter() {
      if (!this.member) throw new Refusal(401, 'You must be logged in');
      return this.member;
    },
  });
  app.decorateRequest('present', {
    getter() {
      return new Presenter(state, `${this.protocol}://${this.host}/`, this.member?.guid ?? null);
    },
  });
  app.addHook('onRequest', async (request) => {
    const { access, permission, confirmed } = request.routeOptions.config;
    if (access === 'none' || request.is404) return;
    request.member = identify(request);
    if (access === 'optional') return;
    const { viewer } = request;
    if (viewer.banned) throw new Refusal(403, 'You are banned');
    if (permission) checkPermission(network, permission);
    if (confirmed && !viewer.email_confirmed) {
      throw new DetailedRefusal(403, 'Please confirm your email address', { must_verify: true });
    }
  });
}
