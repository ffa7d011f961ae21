import { isValidPhoneNumber } from 'libphonenumber-js/max';
import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The way from a phone number to the proof that it is the member's, for one screen. */
export function createPhoneValidationStore(onConfirm: () => void) {
  const { i18n, log, resolve } = serviceLocator;
  return makeAutoObservable(
    {
      phone: '',
      code: '',
      /** Goes back to the server with the code that it belongs to. */
      secret: '',
      inProgress: false,
      /** The code was sent. */
      confirming: false,
      confirmed: false,
      error: '',

      get isPhoneNumberValid() {
        return isValidPhoneNumber(this.phone);
      },

      get haveToInputNumber() {
        return !this.confirming && !this.confirmed;
      },

      get haveToConfirm() {
        return this.confirming && !this.confirmed;
      },

      setPhone(phone: string) {
        this.phone = phone;
      },

      setCode(code: string) {
        this.code = code;
      },

      setError(error: string) {
        this.error = error;
      },

      /** Has a code sent to the number. */
      async join() {
        if (!this.isPhoneNumberValid) {
          this.setError(i18n.t('onboarding.phoneNumberInvalid'));
          return;
        }
        const { phone } = this;
        await this.run(async () => {
          const { secret } = await resolve('wallet').join(phone, false);
          this.isConfirming(phone, secret);
        });
      },

      isConfirming(phone: string, secret: string) {
        // The field may hold another number by now.
        this.phone = phone;
        this.secret = secret;
        this.confirming = true;
      },

      /** Sends the code back. */
      async confirm() {
        if (!this.code) {
          this.setError(i18n.t('onboarding.confirmationCodeInvalid'));
          return;
        }
        await this.run(async () => {
          await resolve('wallet').confirm(this.phone, this.code, this.secret);
          this.isConfirmed();
          onConfirm();
        });
      },

      isConfirmed() {
        this.confirmed = true;
      },

      /** One request at a time. */
      async run(request: () => Promise<void>) {
        if (this.inProgress) return;
        this.setInProgress(true);
        this.setError('');
        try {
          await request();
        } catch (failure) {
          log.exception('[PhoneValidation]', failure);
          const message = failure instanceof Error ? failure.message : '';
          this.setError(message || 'Unknown server error');
        } finally {
          this.setInProgress(false);
        }
      },

      setInProgress(inProgress: boolean) {
        this.inProgress = inProgress;
      },
    },
    {},
    { autoBind: true },
  );
}

export type PhoneValidationStore = ReturnType<typeof createPhoneValidationStore>;
