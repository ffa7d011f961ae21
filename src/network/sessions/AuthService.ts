import { CanceledError } from 'axios';
import { delay } from 'es-toolkit/promise/delay';
import { Mutex } from 'es-toolkit/promise/mutex';
import { action, makeObservable, observable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ServiceMap } from '@/foundation/container/ServiceMap';
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { LogService } from '@/foundation/log/LogService';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import { TwoFactorError } from '@/foundation/errors/TwoFactorError';
import { showNotification } from '@/foundation/toasts/showNotification';
import { deliver } from '../changes/deliver';
import { isUnanswered } from '../changes/isUnanswered';
import type { ApiService } from '../rest/ApiService';
import { path } from '../rest/path';
import { isGrantRefused } from './isGrantRefused';
import { LateSignOuts } from './LateSignOuts';
import { resetStackAndGoBack } from './resetStackAndGoBack';
import { AuthType, type TokenGrant } from './Session';
import type { SessionService } from './SessionService';

const TOKEN_PATH = 'api/v3/oauth/token';
const CLIENT_ID = 'mobile';

/** Cookies that were cleared may still go with requests for a moment. */
const COOKIE_WAIT = 100;

/** Keeps the active account's credentials off a request that is not made in its name. */
const NO_CREDENTIALS = { Authorization: '' };

const SIGN_IN_ROUTES = ['MultiUserLogin', 'RelogScreen', 'TwoFactorConfirmation', 'ResetPassword'];

export interface Registration {
  username: string;
  email: string;
  password: string;
  exclusive_promotions: boolean;
  captcha: string;
}

/** Signs accounts in and out, and moves between them. */
export class AuthService {
  /** The account was signed in right after its registration, and is led through the first steps. */
  justRegistered = false;
  onboardCompleted = false;
  /** The server is being told that an account leaves. */
  endingSession = false;

  private readonly moves = new Mutex();
  private readonly lateSignOuts: LateSignOuts;

  constructor(
    private readonly api: ApiService,
    private readonly log: LogService,
    private readonly session: SessionService,
    private readonly navigation: NavigationService,
    private readonly i18n: Pick<I18nService, 't'>,
    private readonly config: Pick<ServiceMap['config'], 'update'>,
  ) {
    this.lateSignOuts = new LateSignOuts({
      api,
      storages: serviceLocator.storages,
      claimTokens: (refreshToken, accessToken) => this.refreshToken(refreshToken, accessToken),
      isSignedIn: (guid) => session.getIndexSessionFromGuid(guid) !== false,
    });
    makeObservable<this, 'startOnboarding' | 'setEndingSession'>(this, {
      justRegistered: observable,
      onboardCompleted: observable,
      endingSession: observable,
      setCompletedOnboard: action,
      startOnboarding: action,
      setEndingSession: action,
    });
  }

  /**
   * Signs in with a password, beside the accounts that are signed in already. Until it has, the `signal` of
   * whoever no longer wants it leaves everything as it is.
   */
  async login(
    username: string,
    password: string,
    justRegistered = false,
    signal?: AbortSignal,
  ): Promise<TokenGrant> {
    const isSignedIn = this.session.sessions.some(
      ({ user, sessionExpired }) => user.username === username && !sessionExpired,
    );
    if (isSignedIn) throw new Error(this.i18n.t('auth.alreadyLogged'));

    const grant = await this.claimTokens(username, password, signal);
    if (await this.session.isRelogin(username, grant)) return grant;
    if (signal?.aborted) throw new CanceledError();

    const isFirst = this.session.sessionsCount === 0;
    await this.moveAccount(async () => {
      await this.leaveAccount();
      await this.session.addOAuthSession(grant);
      this.startOnboarding(justRegistered);
      this.session.login();
      if (!isFirst) resetStackAndGoBack(this.navigation);
    });
    // The member is signed in by now, whatever becomes of this.
    await this.config.update().catch((failure: unknown) => {
      this.log.exception('[AuthService] updating the configuration', failure);
    });
    return grant;
  }

  /** Asks for new tokens, which ends the old ones. */
  async refreshToken(refreshToken: string, accessToken: string): Promise<TokenGrant> {
    try {
      return await this.api.post<TokenGrant>(
        TOKEN_PATH,
        { grant_type: 'refresh_token', client_id: CLIENT_ID, refresh_token: refreshToken },
        this.api.buildAuthorizationHeader(accessToken),
      );
    } catch (failure) {
      this.log.exception('[AuthService] error claiming refresh token', failure);
      throw failure;
    }
  }

  /** Switches to a stored account. */
  async loginWithIndex(index: number): Promise<void> {
    const guid = this.guidAt(index);
    await this.moveAccount(async () => {
      if (guid === this.session.guid) return;
      await this.leaveAccount();
      this.enterAccount(guid);
    });
  }

  /** Switches to the stored account of a member, then goes on with `onLogin`. */
  async loginWithGuid(guid: string, onLogin: () => void): Promise<void> {
    const index = this.session.getIndexSessionFromGuid(guid);
    if (index === false) {
      this.log.exception('[AuthService] loginWithGuid', new Error('The account is not stored'));
      return;
    }
    await this.loginWithIndex(index);
    onLogin();
  }

  /** Signs the active account out, after `preStep`. Answers false, still signed in, when that fails. */
  async logout(preStep?: () => Promise<unknown>): Promise<boolean> {
    const { activeIndex } = this.session;
    const guid = this.guidAt(activeIndex);
    this.startOnboarding(false);
    try {
      if (this.navigation.getCurrentState()?.name !== 'MultiUserScreen') {
        this.navigation.navigate('MultiUserScreen');
      }
      await this.endSession(activeIndex, preStep);
    } catch (failure) {
      this.log.exception('[AuthService] logout', failure);
      // The account stays, and so do its notifications.
      if (this.session.deviceToken) void serviceLocator.resolve('push').registerToken();
      return false;
    }
    await this.removeAccount(guid);
    return true;
  }

  /** Signs a stored account out. */
  async logoutFrom(index: number): Promise<boolean> {
    const guid = this.guidAt(index);
    this.startOnboarding(false);
    await this.endSession(index);
    return this.removeAccount(guid);
  }

  /** Tells the server of the accounts that have left while it was out of reach. */
  reportLateSignOuts(): Promise<void> {
    return this.lateSignOuts.report();
  }

  /** Asks the member of the expired active account to sign in again. */
  tryToRelog(onLogin: () => void): void {
    const { activeIndex } = this.session;
    const guid = this.guidAt(activeIndex);
    if (this.session.getSessionForIndex(activeIndex)?.authType === AuthType.Cookie) {
      void this.removeAccount(guid);
      return;
    }
    // Whoever is typing a password or a code is not interrupted; the next refused request asks again.
    if (SIGN_IN_ROUTES.includes(this.navigation.getCurrentState()?.name ?? '')) return;
    this.navigation.navigate('RelogScreen', {
      onLogin,
      onCancel: () => void this.removeAccount(guid),
    });
  }

  register(registration: Registration): Promise<unknown> {
    const { username, password } = registration;
    return deliver<unknown>(
      () => this.api.post('api/v1/register', registration),
      async () => (await this.isPassword(username, password)) || undefined,
    );
  }

  /** Has a code sent to the member who forgot the password. */
  forgot(username: string): Promise<unknown> {
    const ask = () => this.api.post('api/v1/forgotpassword/request', { username });
    // Nothing tells whether a mail has gone out, and a second one does no harm.
    return deliver(ask, ask);
  }

  /** Sets a new password with the code that was sent. It ends the sign-ins of the account. */
  async reset(username: string, password: string, code: string): Promise<{ status?: string }> {
    const reply = await deliver<{ status?: string }>(
      () =>
        this.api.post('api/v1/forgotpassword/reset', { username, code, password }, NO_CREDENTIALS),
      async () => ((await this.isPassword(username, password)) ? { status: 'success' } : undefined),
    );
    if (reply.status === 'success') this.session.expire(username);
    return reply;
  }

  /** Fails when it is not the password of the active account. */
  validatePassword(password: string): Promise<unknown> {
    return this.api.post('api/v2/settings/password/validate', { password });
  }

  /** Hides the channel until its member signs in again. */
  async disable(): Promise<void> {
    const isDone = await this.logout(() => this.close(() => this.api.delete('api/v1/channel')));
    if (!isDone) showNotification('Error disabling the channel');
  }

  /** Deletes the account, and what this device holds of it. */
  async delete(password: string): Promise<void> {
    const guid = this.guidAt(this.session.activeIndex);
    const isDone = await this.logout(() =>
      this.close(() => this.api.post('api/v2/settings/delete', { password })),
    );
    if (isDone) await this.forgetAccount(guid);
    else showNotification('Error deleting the channel');
  }

  setCompletedOnboard(): void {
    this.onboardCompleted = true;
  }

  /** Fails only if the account is still open. */
  private close(send: () => Promise<unknown>): Promise<unknown> {
    return deliver(send, async () => (await this.isClosed()) || undefined);
  }

  /** A closed account has no tokens that count. */
  private async isClosed(): Promise<boolean> {
    const { api } = this;
    try {
      await api.renewStaleToken();
      await api.get('api/v1/channel/me', {}, undefined, api.buildCredentials());
      return false;
    } catch (failure) {
      if (isGrantRefused(failure)) return true;
      throw failure;
    }
  }

  private async forgetAccount(guid: string): Promise<void> {
    try {
      serviceLocator.storages.deleteStores(guid);
      await serviceLocator.resolve('audioPlayer').deleteFiles(guid);
    } catch (failure) {
      this.log.exception('[AuthService] forgetting an account', failure);
    }
  }

  private startOnboarding(justRegistered: boolean): void {
    this.justRegistered = justRegistered;
    this.onboardCompleted = false;
  }

  private setEndingSession(isEnding: boolean): void {
    this.endingSession = isEnding;
  }

  private async claimTokens(
    username: string,
    password: string,
    signal?: AbortSignal,
  ): Promise<TokenGrant> {
    const { data: grant, headers } = await this.api.rawPost<TokenGrant>(
      TOKEN_PATH,
      { grant_type: 'password', client_id: CLIENT_ID, username, password },
      NO_CREDENTIALS,
      signal,
    );
    const cookies = [headers['set-cookie']].flat().join(',');
    const pseudoId = /velms_pseudoid=([^;]+);/.exec(cookies)?.[1];
    return pseudoId ? { ...grant, pseudo_id: pseudoId } : grant;
  }

  /** Without a word to the member: for a code they are only asked with the right password. */
  private async isPassword(username: string, password: string): Promise<boolean> {
    this.api.setTwoFactorHandlingEnabled(false);
    const claim = this.claimTokens(username, password);
    this.api.setTwoFactorHandlingEnabled(true);
    try {
      const { access_token } = await claim;
      const credentials = this.api.buildAuthorizationHeader(access_token);
      this.api.post('api/v3/oauth/revoke', {}, credentials).catch(() => {});
      return true;
    } catch (failure) {
      if (failure instanceof TwoFactorError) return true;
      if (isGrantRefused(failure)) return false;
      throw failure;
    }
  }

  /** Positions change while something is waited for; the guid of an account does not. */
  private guidAt(index: number): string {
    return this.session.getSessionForIndex(index)?.user.guid ?? '';
  }

  /**
   * Runs one move between accounts at a time. However it ends, the app can be used afterwards: when
   * nobody is signed in, an account that is still stored comes back, the one that was left first.
   */
  private async moveAccount(move: () => Promise<void>): Promise<void> {
    await this.moves.acquire();
    const { guid, sessionsCount } = this.session;
    this.session.setSwitchingAccount(sessionsCount > 0);
    try {
      await move();
    } finally {
      if (!this.session.userLoggedIn) this.session.restore(guid);
      this.session.setSwitchingAccount(false);
      this.moves.release();
    }
  }

  /** Signs the active account out, to come back to. */
  private async leaveAccount(): Promise<void> {
    this.startOnboarding(false);
    this.session.logout(false);
    await this.forgetCookies();
  }

  private enterAccount(guid: string): void {
    const index = this.session.getIndexSessionFromGuid(guid);
    if (index === false) throw new Error('The account is no longer stored');
    if (this.session.getSessionForIndex(index)?.authType === AuthType.Cookie) {
      // It is alone on the device, unless the link to a new password has signed another one in beside it.
      this.session.restore(guid);
    } else {
      this.session.switchUser(index);
      this.session.login();
    }
    resetStackAndGoBack(this.navigation);
  }

  /** Removes an account from the device; the first of the others takes the place of the active one. */
  private async removeAccount(guid: string): Promise<boolean> {
    try {
      await this.moveAccount(async () => {
        const index = this.session.getIndexSessionFromGuid(guid);
        if (index === false) return;
        const wasActive = this.session.logoutFrom(index);
        await this.forgetCookies();
        const next = this.session.getSessionForIndex(0);
        if (wasActive && next) this.enterAccount(next.user.guid);
        if (!next) void serviceLocator.resolve('push').deleteToken();
      });
      return true;
    } catch (failure) {
      this.log.exception('[AuthService] logoutFrom', failure);
      return false;
    }
  }

  /** Tells the server that an account is about to leave this device, or sees to it that it hears later. */
  private async endSession(index: number, preStep?: () => Promise<unknown>): Promise<void> {
    const { apiServiceInstances, deviceToken } = this.session;
    const client = apiServiceInstances[index] ?? this.api;
    const guid = this.guidAt(index);
    this.setEndingSession(true);
    try {
      const isHeard = await this.unregisterTokenFrom(client, deviceToken);
      await preStep?.();
      const session = this.session.getSessionForGuid(guid);
      if (!isHeard && session?.authType === AuthType.OAuth) {
        this.lateSignOuts.add(session, deviceToken);
        return;
      }
      // With the credentials of now, since the account is gone before the answer comes.
      client.post('api/v3/oauth/revoke', {}, client.buildCredentials()).catch(() => {});
    } finally {
      this.setEndingSession(false);
    }
  }

  /** Answers false when the server is out of reach. */
  private async unregisterTokenFrom(client: ApiService, deviceToken: string): Promise<boolean> {
    if (!deviceToken) return true;
    try {
      await client.delete(path`api/v3/notifications/push/token/${deviceToken}`);
      return true;
    } catch (failure) {
      this.log.exception('[AuthService] error unregistering push token', failure);
      return !isUnanswered(failure);
    }
  }

  private async forgetCookies(): Promise<void> {
    try {
      await this.api.clearCookies();
    } catch (failure) {
      this.log.exception('[AuthService] clearing cookies', failure);
    }
    await delay(COOKIE_WAIT);
  }
}
