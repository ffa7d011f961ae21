import { sortBy } from 'es-toolkit/array/sortBy';
import { retry } from 'es-toolkit/function/retry';
import { delay } from 'es-toolkit/promise/delay';
import {
  action,
  computed,
  makeObservable,
  observable,
  observableRef,
  reaction,
  runInAction,
} from 'mobx';

import { APP_API_URI, IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { ServiceMap } from '@/foundation/container/ServiceMap';
import { ApiError } from '@/foundation/errors/ApiError';
import { TokenExpiredError } from '@/foundation/errors/TokenExpiredError';
import type { LogService } from '@/foundation/log/LogService';
import type { SettingsService } from '@/foundation/settings/SettingsService';
import type { Storages } from '@/foundation/storages/Storages';
import { clearAllCookies, getWebViewCookie } from '@/platform/cookies';
import type { ApiService } from '../rest/ApiService';
import {
  AuthType,
  buildCookieSessionData,
  buildOAuthSessionData,
  type OAuthSession,
  type Session,
  type TokenGrant,
  type UserRecord,
} from './Session';
import type { SessionStorageService } from './SessionStorageService';
import { asExpired, isValid, TokenRenewal } from './TokenRenewal';
import { getUserStore, type SignedInUser } from './userStore';

/** A keystore that is busy, or locked with the phone, is asked again: soon at first. In milliseconds. */
const READ_AGAIN = { delay: (attempts: number) => Math.min(250 * 2 ** attempts, 60_000) };
/** The splash screen waits no longer for it. */
const LONGEST_READING = 3000;

/** The cookie that stands for a sign-in on the web site. */
const WEB_SESSION_COOKIE = 'velms_sess';

/**
 * Who is signed in on this device, and who of them uses the app now. The list of accounts is the one
 * place where credentials are held. An account is told by its guid wherever something is waited for,
 * because the positions in the list change meanwhile.
 */
export class SessionService {
  /** The stored accounts have been read, whether or not there were any. */
  ready = false;
  userLoggedIn = false;
  /** One account is giving way to another: the screens of neither are shown. */
  switchingAccount = false;
  sessions: readonly Session[] = [];
  activeIndex = 0;

  /** When the account that uses the app began to, in milliseconds; 0 before the first sign-in. */
  loginTime = 0;
  /** Where notifications for this device go; the push service knows it. */
  deviceToken = '';
  /** A recovery code has just switched two-factor authentication off, which the member is to be told. */
  recoveryCodeUsed = false;

  private readonly clients = new Map<string, ApiService>();
  private readonly renewal = new TokenRenewal({
    claimTokens: (refreshToken, accessToken) => this.auth.refreshToken(refreshToken, accessToken),
    canRefresh: (refreshToken) => this.tokenCanRefresh(refreshToken),
    replaceSession: (guid, change) => this.replaceSession(guid, change),
  });

  constructor(
    private readonly sessionStorage: SessionStorageService,
    private readonly analytics: Pick<ServiceMap['analytics'], 'setUserId'>,
    private readonly storages: Pick<Storages, 'initStores'>,
    private readonly log: LogService,
    private readonly settings: Pick<SettingsService, 'loadUserSettings'>,
    private readonly auth: { refreshToken(token: string, bearer: string): Promise<TokenGrant> },
  ) {
    makeObservable<this, 'active'>(this, {
      ready: observable,
      userLoggedIn: observable,
      switchingAccount: observable,
      sessions: observableRef,
      activeIndex: observable,
      active: computed,
      guid: computed,
      sessionExpired: computed,
      showAuthNav: computed,
      setSwitchingAccount: action,
      login: action,
    });
  }

  /** The account that uses the app; none while signed out. */
  private get active(): Session | undefined {
    return this.userLoggedIn ? this.sessions[this.activeIndex] : undefined;
  }

  get guid(): string | null {
    return this.active?.user.guid ?? null;
  }

  /** The credential of the active account: its access token, or its web session. */
  get token(): string | null {
    const { active } = this;
    if (!active) return null;
    return active.authType === AuthType.Cookie
      ? active.sessionToken
      : active.accessToken.access_token;
  }

  /** The web session of the active account, if it signed in on the web site. */
  get sessionToken(): string | null {
    return this.active?.authType === AuthType.Cookie ? this.active.sessionToken : null;
  }

  get sessionExpired(): boolean {
    return this.active?.sessionExpired ?? false;
  }

  get showAuthNav(): boolean {
    return !this.userLoggedIn && !this.switchingAccount;
  }

  get sessionsCount(): number {
    return this.sessions.length;
  }

  /** A REST client for each account, in the order of the list, that speaks for it also in the background. */
  get apiServiceInstances(): ApiService[] {
    return this.sessions.map(({ user: { guid } }, index) => {
      const client = this.clients.get(guid) ?? serviceLocator.resolve('apiNoActiveSession', index);
      this.clients.set(guid, client);
      return client;
    });
  }

  getUser(): SignedInUser {
    return getUserStore().me;
  }

  getSessions(): readonly Session[] {
    return this.sessions;
  }

  getSessionForIndex(index: number): Session | undefined {
    return this.sessions[index];
  }

  /** The first position is 0, so compare with false. */
  getIndexSessionFromGuid(guid: string | number): number | false {
    const index = this.sessions.findIndex(({ user }) => String(user.guid) === String(guid));
    return index >= 0 && index;
  }

  getSessionForGuid(guid: string | null): Session | undefined {
    return this.sessions.find(({ user }) => user.guid === guid);
  }

  getAccessTokenFrom(index: number): string {
    const session = this.sessions[index];
    return session?.authType === AuthType.OAuth ? session.accessToken.access_token : '';
  }

  getRefreshTokenFrom(index: number): string {
    const session = this.sessions[index];
    return session?.authType === AuthType.OAuth ? session.refreshToken.refresh_token : '';
  }

  setSwitchingAccount(isSwitching: boolean): void {
    this.switchingAccount = isSwitching;
  }

  setRecoveryCodeUsed(wasUsed: boolean): void {
    this.recoveryCodeUsed = wasUsed;
  }

  /** Signs in as the account that was active last. Answers its credential, or null without one. */
  async init(): Promise<string | null> {
    try {
      this.readSessions();
    } catch (failure) {
      this.log.exception('[SessionService] reading the accounts', failure);
      const reading = retry(async () => this.readSessions(), READ_AGAIN);
      await Promise.race([reading, delay(LONGEST_READING)]);
      runInAction(() => {
        this.ready = true;
      });
    }
    return this.token;
  }

  /**
   * Signs in as a stored account, the given one first. Records that fail are passed over, and forgotten
   * when all do: an account that counts as signed in could otherwise never be signed in to again.
   */
  restore(preferred: string | null): void {
    for (const session of sortBy(this.sessions, [({ user }) => user.guid !== preferred])) {
      const index = this.sessions.indexOf(session);
      try {
        if (index !== this.activeIndex) this.setActiveIndex(index);
        this.login();
        this.identify(this.guid);
        return;
      } catch (failure) {
        this.log.exception('[SessionService] error getting tokens', failure);
      }
    }
    runInAction(() => {
      this.sessions = [];
      this.activeIndex = 0;
    });
  }

  /** Lets the account at the active index use the app. */
  login(): void {
    const session = this.sessions[this.activeIndex];
    if (!session) throw new Error('There is no account to sign in as');
    this.storages.initStores(session.user.guid);
    this.settings.loadUserSettings();
    getUserStore().setUser(session.user);
    this.loginTime = Date.now();
    this.userLoggedIn = true;
  }

  /** Adds the account of a password sign-in and makes it the active one; `login` then signs it in. */
  async addOAuthSession(grant: TokenGrant): Promise<void> {
    const user = await fetchUser({ Authorization: `Bearer ${grant.access_token}` });
    const session = buildOAuthSessionData(grant, user);
    const others = this.sessions.filter((each) => each.user.guid !== user.guid);
    const known = this.getIndexSessionFromGuid(user.guid);
    const index = known === false ? others.length : known;
    this.logout(false);
    this.setSessions([...others.slice(0, index), session, ...others.slice(index)], index);
    this.identifySignIn(session);
  }

  /** Takes over the sign-in that has just ended in a web view. No other account stays beside it. */
  async addCookieSession(): Promise<void> {
    const sessionToken = await getWebViewCookie(APP_API_URI, WEB_SESSION_COOKIE);
    if (!sessionToken) throw new Error('The web site has signed nobody in');
    // It is kept encrypted from now on, and sent by name.
    await clearAllCookies();
    const user = await fetchUser({ 'X-SESSION-TOKEN': sessionToken });
    this.logout(false);
    this.setSessions([buildCookieSessionData(sessionToken, user)], 0);
  }

  /** Renews a stored account whose member has signed in again; false when there is no such account. */
  async isRelogin(username: string, grant: TokenGrant): Promise<boolean> {
    const session = this.findByName(username);
    if (!session) return false;
    // Names can be changed, and then taken by somebody else.
    const { guid } = await fetchUser({ Authorization: `Bearer ${grant.access_token}` });
    if (guid !== session.user.guid) return false;
    this.replaceSession(guid, ({ user }) => buildOAuthSessionData(grant, user));
    return true;
  }

  /** The member has to sign in again, if the account is stored. */
  expire(username: string): void {
    const session = this.findByName(username);
    if (session) this.replaceSession(session.user.guid, asExpired);
  }

  /** Gets the signed-in member anew: after a change to their channel, and once the app has started. */
  loadUser(): Promise<void> {
    return this.reloadUser(this.activeIndex);
  }

  /** Makes a stored account the active one; `login` then signs it in. */
  switchUser(index: number): void {
    const session = this.sessions[index];
    // A text is no error that anybody wants a report of.
    if (session?.authType !== AuthType.OAuth) throw 'Only OAuth supports user switching';
    this.logout(false);
    this.setActiveIndex(index);
    this.identifySignIn(session);
    void this.reloadUser(index);
  }

  /** Signs the active account out. Without `removesAccount` it stays in the list, to come back to. */
  logout(removesAccount = true): void {
    // An action of its own: whoever reacts to a sign-out still finds the account in the list.
    runInAction(() => {
      this.userLoggedIn = false;
    });
    if (removesAccount) this.removeSession(this.activeIndex);
  }

  /** Removes a stored account. Answers whether it was the active one, which is then signed out. */
  logoutFrom(index: number): boolean {
    const isActive = index === this.activeIndex;
    if (isActive) this.logout();
    else this.removeSession(index);
    return isActive;
  }

  /** Whether the tokens can be renewed now; without an argument, those of the active account. */
  tokenCanRefresh(refreshToken = oauthOf(this.active)?.refreshToken): boolean {
    return !this.switchingAccount && isValid(refreshToken);
  }

  /** Renews the tokens of the active account. */
  async refreshAuthToken(): Promise<void> {
    const session = oauthOf(this.active);
    if (session) return this.renewal.renew(session);
    if (this.guid) this.replaceSession(this.guid, asExpired);
    throw new TokenExpiredError('Session Expired');
  }

  /** Renews the tokens of a stored account; one that signed in on the web site has none. */
  async refreshAuthTokenFrom(index: number): Promise<void> {
    const session = oauthOf(this.sessions[index]);
    if (session) await this.renewal.renew(session);
  }

  /** Runs the handler now and at every sign-in and sign-out, with the credential or null. */
  onSession(handler: (token: string | null) => unknown): () => void {
    return reaction(
      () => this.userLoggedIn,
      () => void this.run(() => handler(this.token)),
      { fireImmediately: true },
    );
  }

  /** Runs the handler at every sign-in, and now if an account is signed in. */
  onLogin(handler: (token: string) => unknown): () => void {
    return this.onSession((token) => token && handler(token));
  }

  /** Runs the handler at every sign-out. */
  onLogout(handler: () => unknown): () => void {
    return reaction(
      () => this.userLoggedIn,
      (isLoggedIn) => void (isLoggedIn || this.run(handler)),
    );
  }

  private async run(handler: () => unknown): Promise<void> {
    try {
      await handler();
    } catch (failure) {
      this.log.exception('[SessionService]', failure);
    }
  }

  /** Shows the stored member until the server has sent the present one. */
  private async reloadUser(index: number): Promise<void> {
    try {
      const reply = await this.apiServiceInstances[index]?.get<ChannelReply>(OWN_CHANNEL);
      const user = reply?.channel;
      if (!user?.guid) return;
      this.replaceSession(user.guid, (session) => ({ ...session, user }));
      if (user.guid === this.guid) getUserStore().setUser(user);
    } catch {
      // The stored member is good enough.
    }
  }

  /** Takes in the stored accounts. Somebody may have signed in before they could be read. */
  private readSessions(): void {
    const stored = this.sessionStorage.getAll();
    const { active } = this;
    const others =
      stored?.tokensData.filter(({ user }) => !this.getSessionForGuid(user.guid)) ?? [];
    const sessions = [...others, ...this.sessions];
    if (active) {
      this.setSessions(sessions, sessions.indexOf(active));
      return;
    }
    runInAction(() => {
      this.ready = true;
      this.sessions = sessions;
      this.activeIndex = stored?.activeIndex ?? 0;
      this.restore(sessions[this.activeIndex]?.user.guid ?? null);
    });
  }

  private findByName(username: string): Session | undefined {
    return this.sessions.find(({ user }) => user.username === username);
  }

  /** Drops the change when the account has gone meanwhile. */
  private replaceSession(guid: string, change: (session: Session) => Session): void {
    if (this.getIndexSessionFromGuid(guid) === false) return;
    this.setSessions(
      this.sessions.map((session) => (session.user.guid === guid ? change(session) : session)),
    );
  }

  private removeSession(index: number): void {
    const active = this.sessions[this.activeIndex];
    const rest = this.sessions.filter((_, position) => position !== index);
    this.setSessions(rest, Math.max(0, active ? rest.indexOf(active) : 0));
  }

  private setSessions(sessions: readonly Session[], activeIndex = this.activeIndex): void {
    // One action: nobody may see the new list with the old position in it.
    runInAction(() => {
      this.sessions = sessions;
      this.setActiveIndex(activeIndex);
    });
    this.sessionStorage.saveSessions(sessions);
  }

  private setActiveIndex(index: number): void {
    this.sessionStorage.saveActiveIndex(index);
    runInAction(() => {
      this.activeIndex = index;
    });
  }

  /** Our own network knows its members by a pseudonym until the next start. */
  private identifySignIn({ user, pseudoId }: Session): void {
    this.identify(IS_TENANT ? user.guid : pseudoId);
  }

  private identify(id: string | null | undefined): void {
    try {
      this.analytics.setUserId(id ?? '');
    } catch (failure) {
      this.log.exception('[SessionService] analytics', failure);
    }
  }
}

const OWN_CHANNEL = 'api/v1/channel/me';

interface ChannelReply {
  channel?: UserRecord;
}

/** Asks who the credentials belong to, whichever account is active. */
async function fetchUser(credentials: Record<string, string>): Promise<UserRecord> {
  const reply = await serviceLocator.api.get<ChannelReply>(OWN_CHANNEL, {}, undefined, credentials);
  if (!reply.channel?.guid) throw new ApiError('Server error');
  return reply.channel;
}

function oauthOf(session: Session | undefined): OAuthSession | undefined {
  return session?.authType === AuthType.OAuth ? session : undefined;
}
