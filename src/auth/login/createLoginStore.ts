/*
 * Keeps the fields and flags of one login form and hands them to the auth service. A press sets
 * inProgress before the request starts, and finish or fail clears it, so only one login runs at a
 * time. A failure that was handled elsewhere ends quietly; any other is put into words by
 * describeFailure and shown as a toast, and logged too if it was not expected.
 */
import { isAxiosError } from 'axios';
import { makeAutoObservable } from 'mobx';
import { LayoutAnimation } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';

const TOAST_DURATION = 3000;

/** The state of one login form, which may know already who signs in. */
export function createLoginStore(username = '') {
  const { i18n, log, navigation, resolve } = serviceLocator;
  // Shared by the logins of this store. An aborted signal stays aborted, so a form that opens
  // again needs a new store.
  const left = new AbortController();

  return makeAutoObservable(
    {
      username,
      password: '',
      showErrors: false,
      inProgress: false,

      /** Takes "@name" too, as members know each other. */
      setUsername(text: string) {
        this.showErrors = false;
        this.username = text.trim().replace(/^@/, '');
      },

      setPassword(text: string) {
        this.showErrors = false;
        this.password = text.trim();
      },

      /** The login that it starts, if it starts one. */
      onLoginPress(): Promise<void> | undefined {
        if (this.inProgress) return undefined;
        if (!this.username || !this.password) {
          this.showErrors = true;
          return undefined;
        }
        this.inProgress = true;
        // The two handlers are passed without their object, which works because of autoBind below.
        // As fail takes the rejection, the promise that the caller gets also resolves after a
        // failed login.
        return resolve('auth')
          .login(this.username, this.password, false, left.signal)
          .then(this.finish, this.fail);
      },

      /** Whoever has closed the form does something else by now, and is not taken away from it. */
      leave() {
        left.abort();
      },

      onForgotPress() {
        navigation.navigate('ResetPassword');
      },

      setError(message: string) {
        showNotification(message, 'warning', TOAST_DURATION);
        this.inProgress = false;
      },

      finish() {
        this.inProgress = false;
      },

      fail(failure: unknown) {
        // Applies to the next layout change, so it has to come before the state changes.
        LayoutAnimation.spring();
        // This way out skips setError, so it has to release the form itself.
        if (isHandled(failure)) {
          this.inProgress = false;
          return;
        }
        const { message, isExpected } = describeFailure(failure);
        if (!isExpected) log.exception('[LoginStore]', failure);
        this.setError(message);
      },
    },
    {},
    { autoBind: true },
  );

  function describeFailure(failure: unknown): { message: string; isExpected?: boolean } {
    const reply = isAxiosError(failure) ? failure.response : undefined;
    // Object() turns null, undefined or plain text into something that can be destructured.
    // Without a reply body the failure itself is read, so a lost connection is told with the
    // error's own message.
    const { error, message } = Object(reply?.data ?? failure) as Record<string, unknown>;

    if (error === 'invalid_grant' || error === 'invalid_client') {
      return { message: i18n.t('auth.invalidGrant'), isExpected: true };
    }
    if (String(message).includes('user could not be found')) {
      return { message: i18n.t('auth.loginFail'), isExpected: true };
    }
    if (!reply?.data || message) return { message: String(message || 'Unknown error') };
    // Reached only by a reply that has a body but no message: 403 reads "Error: Forbidden" and 418
    // reads "Error: Status 418".
    return { message: `Error: ${reply.status === 403 ? 'Forbidden' : `Status ${reply.status}`}` };
  }
}
