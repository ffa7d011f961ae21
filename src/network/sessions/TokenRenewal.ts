import { TokenExpiredError } from '@/foundation/errors/TokenExpiredError';
import { isGrantRefused } from './isGrantRefused';
import { buildOAuthSessionData, type OAuthSession, type Session, type TokenGrant } from './Session';

interface Surroundings {
  claimTokens(refreshToken: string, accessToken: string): Promise<TokenGrant>;
  canRefresh(refreshToken: OAuthSession['refreshToken']): boolean;
  /** Drops the change when the account has gone meanwhile. */
  replaceSession(guid: string, change: (session: Session) => Session): void;
}

/** Renews the tokens of the stored accounts, or marks an account whose tokens can't be renewed. */
export class TokenRenewal {
  private readonly underWay = new Map<string, Promise<void>>();

  constructor(private readonly surroundings: Surroundings) {}

  /** A refresh token serves only once, so everybody who needs new tokens shares one renewal. */
  renew(session: OAuthSession): Promise<void> {
    const { guid } = session.user;
    const renewal =
      this.underWay.get(guid) ?? this.start(session).finally(() => this.underWay.delete(guid));
    this.underWay.set(guid, renewal);
    return renewal;
  }

  private async start({ user, accessToken, refreshToken }: OAuthSession): Promise<void> {
    const { canRefresh, claimTokens, replaceSession } = this.surroundings;
    // The member may have signed in again while the server was asked: then its answer is out of date.
    const update = (change: (session: Session) => Session) =>
      replaceSession(user.guid, (session) =>
        'refreshToken' in session && session.refreshToken === refreshToken
          ? change(session)
          : session,
      );

    if (!canRefresh(refreshToken)) {
      if (!isValid(refreshToken)) update(asExpired);
      throw new TokenExpiredError('Session Expired');
    }
    try {
      const grant = await claimTokens(refreshToken.refresh_token, accessToken.access_token);
      update((session) =>
        buildOAuthSessionData({ ...grant, pseudo_id: session.pseudoId }, session.user),
      );
    } catch (failure) {
      if (isGrantRefused(failure)) update(asExpired);
      throw failure;
    }
  }
}

export function asExpired(session: Session): Session {
  return { ...session, sessionExpired: true };
}

export function isValid(refreshToken?: OAuthSession['refreshToken']): boolean {
  return Boolean(
    refreshToken?.refresh_token && refreshToken.refresh_token_expires * 1000 > Date.now(),
  );
}
