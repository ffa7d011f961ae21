import { delay } from 'es-toolkit/promise/delay';
import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { excerpt } from '@/foundation/text/excerpt';
import { showNotification } from '@/foundation/toasts/showNotification';
import { checkPasswordRules } from '@/kit/inputs/checkPasswordRules';
import { confirm } from '@/kit/sheets/Confirm';

/** Between two mails, in milliseconds. */
const WAIT = 10_000;
const LONGEST_NAME = 50;
/** The server's own words. */
const RATE_LIMIT = 'You have exceed the rate limit. Please try again later.';

/**
 * The state of one password reset, from the member's name to the new password. `close` takes the screen
 * away.
 */
export function createResetPasswordStore(close: () => void) {
  const { api, i18n, log, resolve, session } = serviceLocator;

  return makeAutoObservable(
    {
      currentStep: 'inputUser' as 'inputUser' | 'emailSended' | 'inputPassword',
      username: '',
      /** Out of the link in the mail. */
      code: '',
      password: '',
      sending: false,
      rateLimited: false,
      /** When the last mail went out, in milliseconds. */
      sent: 0,
      /** The password field has the focus. */
      focused: false,

      get title(): string {
        const isLast = this.currentStep === 'inputPassword';
        return i18n.t(isLast ? 'auth.createNewPassword' : 'auth.resetPassword');
      },

      /** Whose password it is. A link may name anybody, at any length. */
      get account(): string {
        return `@${excerpt(this.username, LONGEST_NAME)}`;
      },

      get canSendAgain(): boolean {
        return Date.now() - this.sent > WAIT;
      },

      setUsername(username: string) {
        this.username = username;
      },

      setPassword(password: string) {
        this.password = password;
      },

      focus() {
        this.focused = true;
      },

      blur() {
        this.focused = false;
      },

      navToInputUser() {
        this.currentStep = 'inputUser';
      },

      navToEmailSended() {
        this.currentStep = 'emailSended';
      },

      navToInputPassword(username: string, code: string) {
        this.username = username;
        this.code = code;
        this.currentStep = 'inputPassword';
      },

      setSending(sending: boolean) {
        this.sending = sending;
      },

      setSent() {
        this.sent = Date.now();
      },

      setRateLimited() {
        this.rateLimited = true;
      },

      async sendEmail() {
        if (this.sending) return;
        if (!this.canSendAgain) {
          showNotification(i18n.t('auth.waitMoment'), 'danger');
          return;
        }
        this.setSending(true);
        try {
          // "@name", as members know each other, is taken by the sign-in too.
          await resolve('auth').forgot(this.username.trim().replace(/^@/, ''));
          this.setSent();
          if (this.currentStep === 'inputUser') this.navToEmailSended();
        } catch (failure) {
          if (messageOf(failure) === RATE_LIMIT) {
            this.setRateLimited();
            showNotification(i18n.t('auth.rateLimit'), 'danger');
            close();
          } else {
            report('[ForgotPassword]', failure, i18n.t('messenger.errorDirectMessage'));
          }
        } finally {
          this.setSending(false);
        }
      },

      /** Sets the new password and signs in with it. Answers whether it is set. */
      async resetPassword(): Promise<boolean> {
        const { username, code, password } = this;
        if (this.sending) return false;
        if (!username || !code) {
          showNotification(i18n.t('errorMessage'), 'danger');
          return false;
        }
        if (!checkPasswordRules(password).all) {
          showNotification(i18n.t('auth.invalidPassword'), 'danger');
          return false;
        }
        this.setSending(true);
        try {
          if (!(await mayEnter(username, this.account))) return false;
          const { status } = await resolve('auth').reset(username, password, code);
          if (status !== 'success') throw new Error(i18n.t('errorMessage'));
          await logIn(username, password);
          return true;
        } catch (failure) {
          report('[ResetPassword]', failure, i18n.t('errorMessage'));
          return false;
        } finally {
          this.setSending(false);
        }
      },
    },
    {},
    { autoBind: true },
  );

  /** The link may be somebody else's: nobody comes to use their account without having been asked. */
  async function mayEnter(username: string, account: string): Promise<boolean> {
    const isStored = session.sessions.some(({ user }) => user.username === username);
    if (isStored || !session.userLoggedIn) return true;
    return confirm({ title: account, actionText: i18n.t('multiUser.switchChannel') });
  }

  /** The password is set, whatever becomes of this. */
  async function logIn(username: string, password: string): Promise<void> {
    showNotification(i18n.t('auth.waitLogin'), 'info', 3000);
    try {
      await delay(150);
      await api.clearCookies();
      await delay(300);
      await resolve('auth').login(username, password);
    } catch (failure) {
      log.exception('[ResetPassword] login', failure);
    }
  }

  function report(where: string, failure: unknown, fallback: string): void {
    log.exception(where, failure);
    if (!isHandled(failure)) showNotification(messageOf(failure) || fallback, 'danger');
  }
}

export type ResetPasswordStore = ReturnType<typeof createResetPasswordStore>;

function messageOf(failure: unknown): string {
  return failure instanceof Error ? failure.message : '';
}
