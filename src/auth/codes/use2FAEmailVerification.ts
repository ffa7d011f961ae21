import { makeAutoObservable, runInAction } from 'mobx';
import { useEffect, useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { TwoFactorError } from '@/foundation/errors/TwoFactorError';
import { showNotification } from '@/foundation/toasts/showNotification';
import { deliver } from '@/network/changes/deliver';
import { createResendStore } from './createResendStore';

/** Proves that the e-mail address of the account is the member's, by a code that is mailed there. */
export function createEmailVerificationStore() {
  const { api, session } = serviceLocator;
  let emailKey = '';
  /** The request for the latest mail. Never fails. */
  let mailing: Promise<unknown> = Promise.resolve();

  return makeAutoObservable(
    {
      code: '',
      error: false,
      inProgress: false,
      resender: createResendStore(() => verify()),

      setCode(code: string) {
        this.code = code;
      },

      setError(error: boolean) {
        this.error = error;
      },

      verify,

      /** Answers whether the address is confirmed. */
      async submit(): Promise<boolean> {
        if (this.inProgress) return false;
        this.setError(!this.code);
        if (this.error) return false;
        this.inProgress = true;
        try {
          await verify(this.code);
          this.setCode('');
          return true;
        } catch (failure) {
          if (failure instanceof TwoFactorError) this.setError(true);
          else showFailure(failure);
          return false;
        } finally {
          runInAction(() => {
            this.inProgress = false;
          });
        }
      },
    },
    {},
    { autoBind: true },
  );

  /** Without a code it makes the server send one. Fails for a code that is wrong. */
  async function verify(code?: string): Promise<void> {
    // A mail can be faster than the reply that brings its key.
    if (code) await mailing;
    const request = confirm(code);
    if (!code) mailing = request.catch(() => undefined);
    await request;
  }

  async function confirm(code?: string): Promise<void> {
    const headers = code && { 'X-VELMS-2FA-CODE': code, 'X-VELMS-EMAIL-2FA-KEY': emailKey };
    const send = () => {
      // Only this request answers its challenge by itself: it is asked when it is made.
      api.setTwoFactorHandlingEnabled(false);
      const confirmation = api.post('api/v3/email/confirm', {}, headers || undefined);
      api.setTwoFactorHandlingEnabled(true);
      return confirmation;
    };
    try {
      // An address that is confirmed stays so, whatever code comes after.
      await (code ? deliver(send, send) : send());
      session.getUser().setEmailConfirmed(true);
    } catch (failure) {
      if (!(failure instanceof TwoFactorError)) throw failure;
      // A refused code may come without a key; the one that it was sent with still counts.
      emailKey = failure.message || emailKey;
      if (code) throw failure;
    }
  }
}

/** The verification of one screen, which begins with a mail. */
export function use2FAEmailVerification() {
  const [store] = useState(createEmailVerificationStore);
  useEffect(() => void store.verify().catch(showFailure), [store]);
  return store;
}

function showFailure(failure: unknown): void {
  if (isHandled(failure)) return;
  const { i18n, log } = serviceLocator;
  log.exception('[EmailVerification]', failure);
  showNotification(i18n.t('errorMessage'), 'danger');
}
