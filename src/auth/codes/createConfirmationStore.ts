import { makeAutoObservable } from 'mobx';

import type { RouteParams } from '@/frame/navigation/routes';
import { createResendStore } from './createResendStore';

export const CODE_LENGTH = 6;

type Challenge = Pick<RouteParams['TwoFactorConfirmation'], 'onConfirm' | 'onCancel' | 'oldCode'>;

/** One answer to a request that waits for a code. `close` takes the screen away. */
export function createConfirmationStore(
  { onConfirm, onCancel, oldCode = '' }: Challenge,
  close: () => void,
) {
  let isAnswered = false;

  return makeAutoObservable(
    {
      code: oldCode,
      /** The field takes a recovery code, which may have any length. */
      recovery: false,
      error: oldCode !== '',
      resender: createResendStore(() => onConfirm('')),

      /** The last digit sends the code. */
      setCode(code: string) {
        this.code = code;
        if (!this.recovery && code.length === CODE_LENGTH) this.submit();
      },

      setError(error: boolean) {
        this.error = error;
      },

      toggleRecovery() {
        this.recovery = !this.recovery;
        this.code = '';
        this.setError(false);
      },

      submit() {
        if (isAnswered) return;
        this.setError(!this.code || (!this.recovery && this.code.length < CODE_LENGTH));
        if (this.error) return;
        isAnswered = true;
        // It settles when the request does, which may ask for another code.
        void onConfirm(this.code);
        close();
        this.code = '';
      },

      cancel() {
        this.giveUp();
        close();
      },

      /** The request must not wait for a screen that is gone. */
      giveUp() {
        if (isAnswered) return;
        isAnswered = true;
        onCancel();
      },
    },
    {},
    { autoBind: true },
  );
}
