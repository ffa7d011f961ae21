/** How an account proves who it is. The numbers are stored. */
export enum AuthType {
  /** With the tokens of a password sign-in. */
  OAuth = 0,
  /** With the cookie that a sign-in on the web site left behind. */
  Cookie = 1,
}

/** The channel of the signed-in member, as the server last returned it. */
export interface UserRecord {
  guid: string;
  username: string;
  [field: string]: unknown;
}

interface StoredAccount {
  user: UserRecord;
  /** The name that the server gave a visitor who wants to stay unknown. */
  pseudoId?: string;
  /** The credentials can no longer be renewed: the member has to sign in again. */
  sessionExpired: boolean;
}

/** Expiries are in seconds since 1970. */
export interface OAuthSession extends StoredAccount {
  authType: AuthType.OAuth;
  accessToken: { access_token: string; access_token_expires: number | null };
  refreshToken: { refresh_token: string; refresh_token_expires: number };
}

export interface CookieSession extends StoredAccount {
  authType: AuthType.Cookie;
  sessionToken: string;
}

/** An account that is signed in on this device. */
export type Session = OAuthSession | CookieSession;

/** What the server answers to a sign-in and to a refresh. */
export interface TokenGrant {
  access_token: string;
  refresh_token: string;
  pseudo_id?: string;
}

const REFRESH_TOKEN_LIFETIME = 30 * 24 * 60 * 60;

export function buildOAuthSessionData(grant: TokenGrant, user: UserRecord): OAuthSession {
  const expires = readExpiry(grant.access_token);
  return {
    user,
    pseudoId: grant.pseudo_id,
    sessionExpired: false,
    authType: AuthType.OAuth,
    accessToken: { access_token: grant.access_token, access_token_expires: expires },
    refreshToken: {
      refresh_token: grant.refresh_token,
      // Without a known start the refresh token counts as long expired.
      refresh_token_expires: (expires ?? 0) + REFRESH_TOKEN_LIFETIME,
    },
  };
}

export function buildCookieSessionData(sessionToken: string, user: UserRecord): CookieSession {
  return { user, pseudoId: '', sessionExpired: false, authType: AuthType.Cookie, sessionToken };
}

/** The expiry that a JSON Web Token names in its payload. Its signature is the server's concern. */
function readExpiry(token: string): number | null {
  try {
    const payload = token.split('.')[1] ?? '';
    const json = atob(payload.replaceAll('-', '+').replaceAll('_', '/'));
    return (JSON.parse(json) as { exp?: number }).exp || null;
  } catch {
    return null;
  }
}
