import { makeAutoObservable, when } from 'mobx';
import { Linking } from 'react-native';

import { APP_HOST } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { deliver } from '@/network/changes/deliver';
import { buildUrl } from '@/network/rest/buildUrl';
import { path } from '@/network/rest/path';
import { LoadGuard } from '@/network/sessions/accountBoundary';
import { setClipboard } from '@/platform/clipboard';

const TOTP_PATH = 'api/v3/security/totp';

interface Factors {
  totp: boolean;
  sms: boolean;
}

export type TwoFactorStore = ReturnType<typeof createTwoFactorStore>;

/** What guards the account besides its password. The screens that change it share one store. */
export function createTwoFactorStore() {
  const { api, log, resolve, session } = serviceLocator;
  let password = '';

  const fetchFactors = async (): Promise<Factors> => {
    const { channel } = await api.get<{ channel?: { has2fa: Factors } }>(
      path`api/v1/settings/${session.guid ?? ''}`,
    );
    return channel ? channel.has2fa : { totp: false, sms: false };
  };

  return makeAutoObservable(
    {
      loaded: false,
      loadError: false,
      /** A change is under way. */
      loading: false,
      appAuthEnabled: false,
      smsAuthEnabled: false,
      /** For the authenticator app. */
      secret: '',
      /** From the authenticator app. */
      appCode: '',
      recoveryCode: '',

      get has2faEnabled(): boolean {
        return this.appAuthEnabled || this.smsAuthEnabled;
      },

      async load() {
        this.loadError = false;
        try {
          this.has2fa(await fetchFactors());
        } catch (failure) {
          this.failToLoad(failure);
        }
      },

      has2fa({ totp, sms }: Factors) {
        this.appAuthEnabled = totp;
        this.smsAuthEnabled = !totp && sms;
        this.loaded = true;
      },

      failToLoad(failure: unknown) {
        log.exception('[TwoFactorStore] load', failure);
        this.loadError = true;
      },

      /** The member has proved to know the password, which some changes ask for. */
      unlock(confirmedPassword: string) {
        password = confirmedPassword;
      },

      /** A change is over, or was given up. */
      lock() {
        password = '';
        this.secret = '';
        this.appCode = '';
        this.recoveryCode = '';
      },

      /** The routes carry the store, and whoever writes them out must not learn its secrets. */
      toJSON() {
        return undefined;
      },

      setSecret(secret: string) {
        this.secret = secret;
      },

      setAppCode(code: string) {
        this.appCode = code.trim();
      },

      /** Has a secret made, which is of use once a code has proved that the app knows it. */
      fetchSecret() {
        return this.change(async () => {
          const { secret } = await api.get<{ secret?: string }>(`${TOTP_PATH}/new`);
          if (!secret) throw new Error("Couldn't fetch a secret");
          this.setSecret(secret);
        });
      },

      submitCode(onEnabled: () => void) {
        return this.change(async () => {
          const { appCode: code, secret } = this;
          const { activeIndex, guid } = session;
          // Its answer comes also to whoever has left the account, and would not come again.
          const client = session.apiServiceInstances[activeIndex] ?? api;
          const enrol = () =>
            client.post<{ recovery_code?: string }>(`${TOTP_PATH}/new`, { code, secret });
          const { recovery_code } = await deliver(enrol, async () => {
            // The recovery code is lost with the answer, and comes only with another one.
            await this.load();
            return enrol();
          });
          if (!recovery_code) return;
          await when(() => session.guid === guid && !session.switchingAccount);
          this.finishSetUp(recovery_code);
          onEnabled();
        });
      },

      finishSetUp(recoveryCode: string) {
        this.recoveryCode = recoveryCode;
        this.has2fa({ totp: true, sms: false });
        this.appCode = '';
      },

      disable2fa(onDisabled: () => void) {
        return this.change(async () => {
          const { appAuthEnabled, appCode: code } = this;
          this.setAppCode('');
          await deliver<unknown>(
            () =>
              appAuthEnabled
                ? api.delete(TOTP_PATH, { code })
                : resolve('twoFactorAuth').remove(password),
            async () => {
              const { totp, sms } = await fetchFactors();
              return totp || sms ? undefined : true;
            },
          );
          this.has2fa({ totp: false, sms: false });
          onDisabled();
        });
      },

      copySecret() {
        setClipboard(this.secret);
        showNotification('Secret copied to clipboard', 'success');
        const { secret } = this;
        const account = { secret, issuer: session.getUser().username };
        // Nothing happens where no authenticator app is installed.
        Linking.openURL(buildUrl(`otpauth://totp/${APP_HOST}`, account)).catch(() => undefined);
      },

      copyRecoveryCode() {
        setClipboard(this.recoveryCode);
        showNotification('Recovery code copied to clipboard', 'success');
      },

      /** Runs one change at a time. One that fails says why. */
      async change(run: () => Promise<void>) {
        if (this.loading) return;
        this.setLoading(true);
        const isSameAccount = new LoadGuard().start();
        try {
          await run();
        } catch (failure) {
          if (isHandled(failure) || !isSameAccount()) return;
          log.exception('[TwoFactorStore]', failure);
          const message = getErrorMessage(failure) || (failure as Partial<Error>).message;
          if (message) showNotification(message, 'warning');
        } finally {
          this.setLoading(false);
        }
      },

      setLoading(loading: boolean) {
        this.loading = loading;
      },
    },
    {},
    { autoBind: true },
  );
}
