/*
 * Holds what is typed into a password gate and runs the check, which ends in one of three ways:
 * accepted, refused or unknown.
 */
import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { isOwnPassword } from './isOwnPassword';

/** The state of one password gate. */
export function createPasswordConfirmStore(onAccepted: (password: string) => void) {
  return makeAutoObservable(
    {
      password: '',
      error: false,
      inProgress: false,

      // The setters are actions. After an await, submit is no longer inside the action it started
      // in, so its later changes go through them.
      setPassword(password: string) {
        this.password = password;
      },

      setError(error: boolean) {
        this.error = error;
      },

      setInProgress(inProgress: boolean) {
        this.inProgress = inProgress;
      },

      async submit() {
        if (this.inProgress) return;
        // Copied before the wait, so the password handed on is the one that was checked, even if
        // the field has changed meanwhile.
        const { password } = this;
        this.setError(false);
        this.setInProgress(true);
        // A failed check becomes undefined here, because tellFailure returns nothing.
        const isRight = await isOwnPassword(password).catch(tellFailure);
        if (isRight) {
          // The gate goes now: it stays busy, so that nobody knocks once more.
          this.setPassword('');
          onAccepted(password);
          return;
        }
        // Only a plain false marks the password as wrong; undefined has been dealt with by
        // tellFailure and just frees the gate for another try.
        this.setError(isRight === false);
        this.setInProgress(false);
      },
    },
    {},
    { autoBind: true },
  );
}

/** Nobody knows whether the password is right. */
function tellFailure(failure: unknown): void {
  if (isHandled(failure)) return;
  const message = getErrorMessage(failure) || serviceLocator.i18n.t('errorMessage');
  showNotification(message, 'danger');
}
