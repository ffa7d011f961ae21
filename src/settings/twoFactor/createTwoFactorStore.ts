import { makeAutoObservable } from 'mobx';
import { Linking } from 'react-native';

import { APP_HOST } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAbort } from '@/foundation/errors/isAbort';
import { showNotification } from '@/foundation/toasts/showNotification';
import { path } from '@/network/rest/path';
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
          const { channel } = await api.get<{ channel?: { has2fa: Factors } }>(
            path`api/v1/settings/${session.guid ?? ''}`,
          );
          this.setFactors(channel ? channel.has2fa : { totp: false, sms: false });
        } catch (failure) {
          this.failToLoad(failure);
        }
      },

      setFactors({ totp, sms }: Factors) {
        this.appAuthEnabled = totp;
        this.smsAuthEnabled = !totp && sms;
        this.loaded = true;
      },

      failToLoad(failure: unknown) {
        log.exception('[TwoFactorStore] load', failure);
        this.loadError = true;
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
          const reply = await api.post<{ recovery_code?: string }>(`${TOTP_PATH}/new`, {
            code,
            secret,
          });
          if (!reply.recovery_code) return;
          this.finishSetUp(reply.recovery_code);
          onEnabled();
        });
      },

      finishSetUp(recoveryCode: string) {
        this.recoveryCode = recoveryCode;
        this.setFactors({ totp: true, sms: false });
        this.appCode = '';
      },

      disable2fa(password: string, onDisabled: () => void) {
        return this.change(async () => {
          const { appCode: code } = this;
          this.setAppCode('');
          if (this.appAuthEnabled) await api.delete(TOTP_PATH, { code });
          else await resolve('twoFactorAuth').remove(password);
          this.setFactors({ totp: false, sms: false });
          onDisabled();
        });
      },

      copySecret() {
        setClipboard(this.secret);
        showNotification('Secret copied to clipboard', 'success');
        const account = new URLSearchParams({
          secret: this.secret,
          issuer: session.getUser().username,
        });
        // Nothing happens where no authenticator app is installed.
        Linking.openURL(`otpauth://totp/${APP_HOST}?${account}`).catch(() => undefined);
      },

      copyRecoveryCode() {
        setClipboard(this.recoveryCode);
        showNotification('Recovery code copied to clipboard', 'success');
      },

      /** Runs one change at a time. One that fails says why. */
      async change(run: () => Promise<void>) {
        if (this.loading) return;
        this.setLoading(true);
        try {
          await run();
        } catch (failure) {
          if (isAbort(failure)) return;
          log.exception('[TwoFactorStore]', failure);
          if (failure instanceof Error) showNotification(failure.message, 'warning');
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
