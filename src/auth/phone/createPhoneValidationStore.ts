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

      get canConfirm() {
        return this.code !== '';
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

      setInProgress(inProgress: boolean) {
        this.inProgress = inProgress;
      },

      inProgressNow() {
        this.inProgress = true;
        this.error = '';
      },

      isConfirming(secret: string) {
        this.secret = secret;
        this.confirming = true;
      },

      isConfirmed() {
        this.confirmed = true;
      },

      /** Has a code sent to the number, unless that is under way. */
      async joinAction() {
        if (!this.isPhoneNumberValid) {
          this.setError(i18n.t('onboarding.phoneNumberInvalid'));
          return;
        }
        await this.run(this.join);
      },

      async join() {
        const { phone } = this;
        const { secret } = await resolve('wallet').join(phone, false);
        // The field may hold another number by now.
        this.setPhone(phone);
        this.isConfirming(secret);
      },

      /** Sends the code back, unless that is under way. */
      async confirmAction() {
        if (!this.canConfirm) {
          this.setError(i18n.t('onboarding.confirmationCodeInvalid'));
          return;
        }
        await this.run(this.confirm);
      },

      async confirm() {
        await resolve('wallet').confirm(this.phone, this.code, this.secret);
        this.isConfirmed();
        onConfirm();
      },

      async run(request: () => Promise<void>) {
        if (this.inProgress) return;
        this.inProgressNow();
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
    },
    {},
    { autoBind: true },
  );
}

export type PhoneValidationStore = ReturnType<typeof createPhoneValidationStore>;
