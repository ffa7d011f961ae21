import type { Storages } from '@/foundation/storages/Storages';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { isUnanswered } from '../changes/isUnanswered';
import type { ApiService } from '../rest/ApiService';
import { path } from '../rest/path';
import type { OAuthSession, TokenGrant } from './Session';

const KEY = 'SESSIONS_LEFT';

interface SignOut {
  guid: string;
  /** Where the account's notifications still go. */
  deviceToken: string;
  accessToken: string;
  refreshToken: string;
}

interface Surroundings {
  api: Pick<ApiService, 'buildAuthorizationHeader' | 'delete' | 'post'>;
  storages: Pick<Storages, 'session'>;
  claimTokens(refreshToken: string, accessToken: string): Promise<TokenGrant>;
  isSignedIn(guid: string): boolean;
}

/**
 * Accounts that have left this device while the server was out of reach. It goes on sending their
 * notifications here until it hears of it, so what proves who they were is kept as long.
 */
export class LateSignOuts {
  private isReporting = false;

  constructor(private readonly surroundings: Surroundings) {}

  add({ user, accessToken, refreshToken }: OAuthSession, deviceToken: string): void {
    this.keep({
      guid: user.guid,
      deviceToken,
      accessToken: accessToken.access_token,
      refreshToken: refreshToken.refresh_token,
    });
  }

  /** Tells the server of those that it can hear of now. */
  async report(): Promise<void> {
    if (this.isReporting) return;
    this.isReporting = true;
    for (const signOut of this.readAll()) {
      try {
        // Who has come back wants the notifications.
        if (!this.surroundings.isSignedIn(signOut.guid)) await this.tell(signOut);
        this.forget(signOut);
      } catch (failure) {
        if (!isUnanswered(failure)) this.forget(signOut);
      }
    }
    this.isReporting = false;
  }

  private async tell(signOut: SignOut): Promise<void> {
    const { api, claimTokens } = this.surroundings;
    const grant = await claimTokens(signOut.refreshToken, signOut.accessToken);
    // The old ones have served.
    this.keep({ ...signOut, accessToken: grant.access_token, refreshToken: grant.refresh_token });
    const credentials = api.buildAuthorizationHeader(grant.access_token);
    await api.delete(path`api/v3/notifications/push/token/${signOut.deviceToken}`, {}, credentials);
    await api.post('api/v3/oauth/revoke', {}, credentials);
  }

  private readAll(): SignOut[] {
    const { storages } = this.surroundings;
    return tryStorage(KEY, () => storages.session.getObject<SignOut[]>(KEY)) ?? [];
  }

  private keep(signOut: SignOut): void {
    this.save([...this.readOthers(signOut), signOut]);
  }

  private forget(signOut: SignOut): void {
    this.save(this.readOthers(signOut));
  }

  private readOthers({ guid }: SignOut): SignOut[] {
    return this.readAll().filter((each) => each.guid !== guid);
  }

  private save(signOuts: SignOut[]): void {
    tryStorage(KEY, () => this.surroundings.storages.session.setObject(KEY, signOuts));
  }
}
