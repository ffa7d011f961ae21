import { randomBytes } from 'node:crypto';

import type { Guid, Seconds } from './data/records';

const REFRESH_TOKEN_SECONDS = 30 * 24 * 60 * 60;

export interface Grant {
  token_type: 'Bearer';
  expires_in: Seconds;
  access_token: string;
  refresh_token: string;
}

interface Session {
  id: string;
  member: Guid;
  lastActive: Seconds;
  accessToken: string;
  accessExpires: Seconds;
  refreshToken: string;
  refreshExpires: Seconds;
}

const now = (): Seconds => Date.now() / 1000;

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

const secret = () => randomBytes(24).toString('base64url');

/**
 * Who is signed in. Only what is held here counts; access tokens have the form of a JSON Web
 * Token because the client reads their expiry.
 */
export class Tokens {
  private sessions: Session[] = [];
  private webSessions = new Map<string, Guid>();

  constructor(private readonly accessSeconds: Seconds = 60 * 60) {}

  issue(member: Guid, id = secret()): Grant {
    const expires = Math.floor(now()) + this.accessSeconds;
    const session: Session = {
      id,
      member,
      lastActive: now(),
      accessToken: [
        encode({ typ: 'JWT', alg: 'HS256' }),
        encode({ sub: member, exp: expires, jti: secret() }),
        secret(),
      ].join('.'),
      accessExpires: expires,
      refreshToken: secret(),
      refreshExpires: now() + REFRESH_TOKEN_SECONDS,
    };
    this.sessions.push(session);
    return {
      token_type: 'Bearer',
      expires_in: this.accessSeconds,
      access_token: session.accessToken,
      refresh_token: session.refreshToken,
    };
  }

  /** A refresh token serves once: the pair it belongs to ends with it. */
  refresh(refreshToken: string): Grant | null {
    const session = this.sessions.find((each) => each.refreshToken === refreshToken);
    if (!session || session.refreshExpires <= now()) return null;
    this.revoke(session.accessToken);
    return this.issue(session.member, session.id);
  }

  revoke(accessToken: string): void {
    this.sessions = this.sessions.filter((each) => each.accessToken !== accessToken);
  }

  revokeAll(member: Guid): void {
    this.sessions = this.sessions.filter((each) => each.member !== member);
    for (const [value, owner] of this.webSessions) {
      if (owner === member) this.webSessions.delete(value);
    }
  }

  /** The member whom an access token speaks for, unless it has expired. */
  memberOf(accessToken: string): Guid | null {
    const session = this.sessions.find((each) => each.accessToken === accessToken);
    if (!session || session.accessExpires <= now()) return null;
    session.lastActive = now();
    return session.member;
  }

  /** Where a member is signed in. */
  sessionsOf(member: Guid): { id: string; lastActive: Seconds }[] {
    return this.sessions.filter((each) => each.member === member && each.refreshExpires > now());
  }

  end(member: Guid, id: string): void {
    this.sessions = this.sessions.filter((each) => each.member !== member || each.id !== id);
  }

  /** The value of the session cookie that a sign-in on the web site leaves behind. */
  issueWebSession(member: Guid): string {
    const value = secret();
    this.webSessions.set(value, member);
    return value;
  }

  memberOfWebSession(value: string): Guid | null {
    return this.webSessions.get(value) ?? null;
  }

  expireAccessTokens(): void {
    for (const session of this.sessions) session.accessExpires = 0;
  }

  expireRefreshTokens(): void {
    for (const session of this.sessions) session.refreshExpires = 0;
  }
}
