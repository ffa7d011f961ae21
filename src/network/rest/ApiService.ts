import axios, { CanceledError, isAxiosError, isCancel, type AxiosResponse } from 'axios';
import { reaction } from 'mobx';
import { Platform } from 'react-native';

import { APP_API_URI, IS_IOS, NETWORK_TIMEOUT } from '@/foundation/config/constants';
import type { ServiceMap } from '@/foundation/container/ServiceMap';
import { NetworkError } from '@/foundation/errors/NetworkError';
import { isTokenExpired } from '@/foundation/errors/TokenExpiredError';
import { UserError } from '@/foundation/errors/UserError';
import type { I18nService } from '@/foundation/i18n/I18nService';
import type { LogService } from '@/foundation/log/LogService';
import type { NavigationService } from '@/foundation/navigation/NavigationService';
import { appVersion } from '@/platform/application';
import { clearAllCookies, clearCookie, setCookie } from '@/platform/cookies';
import type { LocalFile } from '@/platform/localFile';
import type { DevModeService } from '../connectivity/DevModeService';
import { isGrantRefused } from '../sessions/isGrantRefused';
import { AuthType, type Session } from '../sessions/Session';
import type { SessionService } from '../sessions/SessionService';
import type { ApiRequest, FailedResponse, Headers } from './ApiRequest';
import { buildUrl } from './buildUrl';
import { cancellable, type Cancellable } from './cancellable';
import { checkResponse, type FailureBody } from './checkResponse';
import { isNetworkAddress } from './isNetworkAddress';
import { PendingRequests } from './PendingRequests';
import { putFile } from './putFile';
import type { ProgressListener } from './sendFile';
import { sendForm, type UploadFields } from './sendForm';
import { answerTwoFactorChallenge, isTwoFactorChallenge, twoFactorHeaders } from './twoFactor';

const WEB_SESSION = 'X-SESSION-TOKEN';

/** Browsers would look for a cookie before each request, which leaves only once they have time for that. */
const CLIENT_SETTINGS = { withXSRFToken: false };

/** A 401 from here means a wrong password or a refused grant, no expired token. */
const PATHS_WITHOUT_REFRESH = ['api/v2/settings/password/validate', 'api/v3/oauth/token'];

interface RequestOptions {
  params?: object;
  data?: ApiRequest['data'];
  headers?: Headers;
  /** A newer request with the same tag cancels this one. */
  tag?: unknown;
  signal?: AbortSignal;
}

/**
 * The way to the server. A client speaks for whoever uses the app, or always for one stored account.
 *
 * A request belongs to the account it was made for: once another account uses the app it is cancelled,
 * and never sent again or answered. Only a request that brings its own credentials goes on.
 */
export class ApiService {
  /** Base address of every request; ends with a slash. */
  readonly APP_API_URI: string;
  private readonly STAGING: boolean;
  private readonly CANARY: boolean;

  /** The stored account that the client speaks for; null: whoever uses the app. */
  private readonly boundTo: string | null;

  /** By how much the server's clock is ahead, in milliseconds. A phone may be days off. */
  clockLead = 0;

  private readonly pending = new PendingRequests();
  private twoFactorHandlerEnabled = true;

  constructor(
    devMode: DevModeService,
    private readonly session: SessionService,
    private readonly log: LogService,
    private readonly auth: { tryToRelog(onLogin: () => void): void },
    private readonly navigation: NavigationService,
    private readonly i18n: Pick<I18nService, 't'>,
    private readonly referrer: ServiceMap['referrer'],
    sessionIndex: number | null = null,
    private readonly http = axios.create(CLIENT_SETTINGS),
  ) {
    this.APP_API_URI = (devMode.isActive && devMode.getApiURL()) || APP_API_URI;
    this.STAGING = devMode.isActive && devMode.getStaging();
    this.CANARY = devMode.isActive && devMode.getCanary();
    this.boundTo =
      sessionIndex === null ? null : (session.getSessionForIndex(sessionIndex)?.user.guid ?? '');

    if (this.boundTo === null) {
      this.chooseServer('staging', this.STAGING);
      this.chooseServer('canary', this.CANARY);
      reaction(
        () => session.guid,
        (guid) => this.pending.abortOfOthers(guid),
      );
    }
  }

  async get<Reply>(
    path: string,
    params: object = {},
    tag?: unknown,
    headers?: Headers,
  ): Promise<Reply> {
    return (await this.request<Reply>('GET', path, { params, tag, headers })).data;
  }

  async post<Reply>(
    path: string,
    data: object | string = {},
    headers?: Headers,
    signal?: AbortSignal,
  ): Promise<Reply> {
    return (await this.request<Reply>('POST', path, { data, headers, signal })).data;
  }

  /** Answers with the status and the headers as well. */
  rawPost<Reply>(
    path: string,
    data: object = {},
    headers?: Headers,
    signal?: AbortSignal,
  ): Promise<AxiosResponse<Reply>> {
    return this.request<Reply>('POST', path, { data, headers, signal });
  }

  async put<Reply>(path: string, data: object = {}): Promise<Reply> {
    return (await this.request<Reply>('PUT', path, { data })).data;
  }

  async delete<Reply>(path: string, data: object = {}, headers?: Headers): Promise<Reply> {
    return (await this.request<Reply>('DELETE', path, { data, headers })).data;
  }

  /** Cancels the request under way that was sent with the tag. */
  abort(tag: unknown): void {
    this.pending.abort(tag);
  }

  /** Sends texts and files. A reply whose `status` is "error" is itself what the upload fails with. */
  upload<Reply>(
    path: string,
    fields: UploadFields,
    extraFields?: UploadFields | null,
    onProgress?: ProgressListener,
  ): Cancellable<Reply> {
    return this.transfer(async (canceled) => {
      await this.renewStaleToken();
      return sendForm<Reply>({
        url: this.APP_API_URI + this.buildUrl(path),
        headers: {
          ...this.buildCredentials(),
          Accept: 'application/json',
          'App-Version': appVersion,
        },
        fields: [...Object.entries(extraFields ?? {}), ...Object.entries(fields)],
        onProgress,
        canceled,
      });
    });
  }

  /** Puts a file where the server has made room for it. The address itself is the permission. */
  uploadToS3(
    lease: { presigned_url: string },
    file: LocalFile,
    onProgress?: ProgressListener,
  ): Cancellable<true> {
    return this.transfer<true>(async (canceled) => {
      const status = await putFile(file, { url: lease.presigned_url, onProgress, canceled });
      if (status !== 200) throw 'Ooops: upload error';
      return true;
    });
  }

  /** Forgets the cookies of requests and of web views; answers whether there were any. */
  clearCookies(): Promise<boolean> {
    return clearAllCookies();
  }

  /** The access token of the account; empty for a visitor and for a sign-in on the web site. */
  get accessToken(): string {
    const account = this.getAccount();
    return account?.authType === AuthType.OAuth ? account.accessToken.access_token : '';
  }

  /** Headers that show whose request it is; none for a visitor. */
  buildCredentials(): Headers {
    const account = this.getAccount();
    if (!account) return {};
    return account.authType === AuthType.Cookie
      ? { [WEB_SESSION]: account.sessionToken }
      : this.buildAuthorizationHeader();
  }

  buildAuthorizationHeader(token = this.accessToken): Headers {
    return { Authorization: `Bearer ${token}` };
  }

  /**
   * The headers of a request. Credentials among the extra ones take the place of the account's; an
   * empty "Authorization" sends none at all.
   */
  buildHeaders(extra: Headers = {}): Headers {
    const { Authorization, ...others } = extra;
    const referrer = this.referrer.get();
    return {
      'Content-Type': 'application/json',
      'Cache-Control': 'no-cache, no-store, must-revalidate',
      'App-Version': appVersion,
      ...(referrer && { velms_referrer: referrer }),
      ...(hasOwnCredentials(extra) ? {} : this.buildCredentials()),
      ...(Authorization && { Authorization }),
      ...others,
    };
  }

  /**
   * A picture, clip or sound as players take it: with credentials if the network itself holds it. Browsers
   * have no headers for pictures, and a feed stutters when each is read by a script instead.
   */
  mediaSource(uri: string): { uri: string; headers?: Headers } {
    return Platform.OS !== 'web' && isNetworkAddress(uri, this.APP_API_URI)
      ? { uri, headers: this.buildCredentials() }
      : { uri };
  }

  buildUrl(path: string, params: object = {}): string {
    return buildUrl(path, {
      ...params,
      // No proxy on the way may answer from its cache.
      cb: Date.now(),
      staging: this.STAGING ? '1' : undefined,
      canary: this.CANARY ? '1' : undefined,
    });
  }

  /** Whether a request that needs a verification code asks the user for it, or fails at once. */
  setTwoFactorHandlingEnabled(isEnabled: boolean): this {
    this.twoFactorHandlerEnabled = isEnabled;
    return this;
  }

  /** For a request that cannot be sent again with a new token: it gets one before. */
  async renewStaleToken(): Promise<void> {
    const account = this.getAccount();
    if (account?.authType !== AuthType.OAuth) return;
    const { access_token_expires: expires } = account.accessToken;
    if (expires && expires * 1000 <= Date.now()) await this.refresh();
  }

  private getAccount(): Session | undefined {
    return this.session.getSessionForGuid(this.boundTo ?? this.session.guid);
  }

  private async request<Reply>(
    method: ApiRequest['method'],
    path: string,
    { params, data, headers = {}, tag, signal }: RequestOptions,
  ): Promise<AxiosResponse<Reply>> {
    const [canceled, end] = this.pending.add({
      account: hasOwnCredentials(headers) ? undefined : this.session.guid,
      tag,
      signal,
    });
    try {
      return await this.send<Reply>({
        method,
        url: this.buildUrl(path, params),
        data,
        headers,
        signal: canceled,
        asksForCode: this.twoFactorHandlerEnabled,
      });
    } catch (failure) {
      throw canceled.aborted ? new CanceledError() : failure;
    } finally {
      end();
    }
  }

  private async send<Reply>(request: ApiRequest): Promise<AxiosResponse<Reply>> {
    const headers = this.buildHeaders({ ...request.headers, ...twoFactorHeaders(request) });
    let response: AxiosResponse<Reply>;
    try {
      response = await this.http.request<Reply>({
        baseURL: this.APP_API_URI,
        // A path that names a host of its own would take the credentials there.
        allowAbsoluteUrls: false,
        method: request.method,
        url: request.url,
        data: request.data,
        headers,
        signal: request.signal,
        timeout: getTimeout(request),
        // Forms show it as it is.
        timeoutErrorMessage: this.i18n.t('cantReachServer'),
      });
    } catch (failure) {
      return this.handleFailure<Reply>(failure, request, headers);
    }
    checkResponse(response);
    const time = Date.parse(response.headers.date as string);
    if (time) this.clockLead = time - Date.now();
    return response;
  }

  /** Does what the server wants done first and sends the request again, or fails with what it said. */
  private async handleFailure<Reply>(
    failure: unknown,
    request: ApiRequest,
    sentHeaders: Headers,
  ): Promise<AxiosResponse<Reply>> {
    if (!isAxiosError<FailureBody | undefined>(failure) || isCancel(failure)) throw failure;
    const { response } = failure;
    // An answer that broke off says as little as none.
    if (!response || response.status < 300) {
      throw failure.request ? new NetworkError(failure.message) : failure;
    }

    if (isTwoFactorChallenge(response)) return this.answerChallenge(response, request);
    if (response.status === 401 && mayRefresh(request)) {
      await this.renewTokens(request, sentHeaders);
      return this.resend(request);
    }
    if (response.status === 403 && response.data?.must_verify) {
      throw new UserError(this.i18n.t('emailConfirm.confirm'), 'info', () =>
        this.navigation.navigate('VerifyEmail'),
      );
    }
    checkResponse(response);
    throw failure;
  }

  private resend<Reply>(request: ApiRequest): Promise<AxiosResponse<Reply>> {
    this.log.info(`[ApiService] retrying request ${request.url}`);
    return this.send<Reply>({ ...request, isResend: true });
  }

  /** Gets new tokens, unless another request has done so since this one went out. */
  private async renewTokens(request: ApiRequest, sentHeaders: Headers): Promise<void> {
    if (sentHeaders.Authorization !== this.buildCredentials().Authorization) return;
    this.log.info(`[ApiService] refreshing token for ${request.url}`);
    try {
      await this.refresh();
      this.log.info(`[ApiService] refreshed token for ${request.url}`);
    } catch (failure) {
      const isOver = isTokenExpired(failure) || isGrantRefused(failure);
      if (
        isOver &&
        this.boundTo === null &&
        this.session.sessionExpired &&
        !request.signal.aborted
      ) {
        // The caller is told of the failure, so it may have done anything but a read once more by then.
        this.auth.tryToRelog(() => {
          if (request.method === 'GET') this.resend(request).catch(() => {});
        });
      }
      throw failure;
    }
  }

  private async refresh(): Promise<void> {
    if (this.boundTo === null) return this.session.refreshAuthToken();
    const index = this.session.getIndexSessionFromGuid(this.boundTo);
    if (index !== false) await this.session.refreshAuthTokenFrom(index);
  }

  private answerChallenge<Reply>(
    response: FailedResponse,
    request: ApiRequest,
  ): Promise<AxiosResponse<Reply>> {
    return answerTwoFactorChallenge(response, request, {
      navigation: this.navigation,
      i18n: this.i18n,
      send: (again) => this.send<Reply>(again),
      recover: async (signIn, recovery_code) => {
        const { matches } = await this.post<{ matches?: boolean }>(
          'api/v3/security/totp/recovery',
          { ...signIn, recovery_code },
          request.headers,
        );
        if (matches) this.session.setRecoveryCodeUsed(true);
        return matches === true;
      },
    });
  }

  /** A transfer that was cancelled, by its caller or because the account changed, ends without a word. */
  private transfer<Result>(work: (canceled: AbortSignal) => Promise<Result>): Cancellable<Result> {
    const [accountLeft, end] = this.pending.add({ account: this.session.guid });
    const transfer = cancellable<Result>(async (canceled) => {
      try {
        return await work(canceled);
      } catch (failure) {
        if (!canceled.aborted) this.log.exception('[ApiService] upload', failure);
        throw failure;
      } finally {
        end();
      }
    });
    accountLeft.addEventListener('abort', () => transfer.cancel());
    return transfer;
  }

  /** A cookie tells the network which of its servers should answer. */
  private chooseServer(name: 'staging' | 'canary', isChosen: boolean): void {
    const change = isChosen
      ? setCookie(this.APP_API_URI, name, '1')
      : IS_IOS && clearCookie(this.APP_API_URI, name);
    if (change) change.catch((failure) => this.log.exception('[ApiService] cookies', failure));
  }
}

function hasOwnCredentials(headers: Headers): boolean {
  return 'Authorization' in headers || WEB_SESSION in headers;
}

/** A renewal may have ended the old tokens. Whoever gives up its answer, with the new ones, has to sign in again. */
function getTimeout({ data }: ApiRequest): number {
  const { grant_type } = Object(data) as { grant_type?: string };
  return grant_type === 'refresh_token' ? 4 * NETWORK_TIMEOUT : NETWORK_TIMEOUT;
}

function mayRefresh({ url, headers, isResend }: ApiRequest): boolean {
  return (
    !isResend &&
    !hasOwnCredentials(headers) &&
    !PATHS_WITHOUT_REFRESH.some((path) => url.startsWith(path))
  );
}
