import { makeAutoObservable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { TwoFactorError } from '@/foundation/errors/TwoFactorError';
import { showNotification } from '@/foundation/toasts/showNotification';

/** In milliseconds. */
const WAIT = 10_000;

/** Has another code sent, but not too often. `requestCode` makes the server send it. */
export function createResendStore(requestCode: () => Promise<unknown>) {
  const { i18n, log } = serviceLocator;
  return makeAutoObservable(
    {
      resending: false,
      /** When the last attempt ended, in milliseconds. */
      codeSentAt: 0,

      get canResendRateLimit() {
        return Date.now() - this.codeSentAt >= WAIT;
      },

      async resend() {
        if (this.resending) return;
        if (!this.canResendRateLimit) {
          showNotification(i18n.t('auth.waitMoment'), 'danger');
          return;
        }
        this.resending = true;
        try {
          await requestCode().catch(expectChallenge);
          showNotification(i18n.t('emailConfirm.sent'), 'info');
        } catch (failure) {
          log.exception('[ResendStore]', failure);
        } finally {
          runInAction(() => {
            this.codeSentAt = Date.now();
            this.resending = false;
          });
        }
      },
    },
    // The time that it reads is no observable.
    { canResendRateLimit: false },
    { autoBind: true },
  );
}

export type ResendStore = ReturnType<typeof createResendStore>;

/** The server asks for the code that it has just sent. */
function expectChallenge(failure: unknown): void {
  if (!(failure instanceof TwoFactorError)) throw failure;
}
