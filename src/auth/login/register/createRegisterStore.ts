import { debounce } from 'es-toolkit/function/debounce';
import { delay } from 'es-toolkit/promise/delay';
import { makeAutoObservable, runInAction } from 'mobx';

import { IS_TENANT } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { checkPasswordRules } from '@/kit/inputs/checkPasswordRules';
import { getEmailError } from '@/kit/inputs/getEmailError';

const USERNAME = /^[a-zA-Z0-9_]+$/;
/** How long the member may pause while typing, in milliseconds. */
const TYPING_PAUSE = 300;
/** Cookies that were cleared may still go with requests for a moment. */
const COOKIE_WAIT = 100;

interface Surroundings {
  captcha: { show(): void; hide(): void };
  scrollToTop: () => void;
}

/** The state of one registration form. */
export function createRegisterStore({ captcha, scrollToTop }: Surroundings) {
  const { api, i18n, log, resolve, session } = serviceLocator;
  const left = new AbortController();

  const store = makeAutoObservable(
    {
      username: '',
      email: '',
      password: '',
      termsAccepted: false,
      policiesAccepted: false,
      exclusivePromotions: !IS_TENANT,
      usernameTaken: false,
      captcha: '',
      showErrors: false,
      inProgress: false,
      /** Of the password field. */
      focused: false,

      get usernameError(): string | undefined {
        if (this.usernameTaken) return i18n.t('auth.userTaken');
        if (!this.showErrors || USERNAME.test(this.username)) return undefined;
        return i18n.t(this.username ? 'auth.matchPattern' : 'auth.fieldRequired');
      },

      get emailError(): string | undefined {
        if (!this.showErrors) return undefined;
        if (!this.email) return i18n.t('auth.fieldRequired');
        return getEmailError(this.email);
      },

      get isPasswordValid(): boolean {
        return checkPasswordRules(this.password).all;
      },

      setUsername(username: string) {
        this.username = username;
        this.showErrors = !USERNAME.test(username);
        if (!this.showErrors) this.validateUser(username);
      },

      /** Asks whether the name is free once the member pauses. */
      validateUser: debounce((username: string) => void checkUsername(username), TYPING_PAUSE),

      setEmail(email: string) {
        this.showErrors = false;
        this.email = email;
      },

      /** Keyboards add a space after a word that they suggest. */
      emailInputBlur() {
        this.email = this.email.trim();
      },

      setPassword(password: string) {
        this.showErrors = false;
        this.password = password;
      },

      toggleTerms() {
        this.termsAccepted = !this.termsAccepted;
      },

      togglePolicies() {
        this.policiesAccepted = !this.policiesAccepted;
      },

      togglePromotions() {
        this.exclusivePromotions = !this.exclusivePromotions;
      },

      /** Makes room for the rules above the password. */
      focus() {
        this.focused = true;
        scrollToTop();
      },

      blur() {
        this.focused = false;
      },

      /** The form has been closed. */
      leave() {
        left.abort();
      },

      onRegisterPress() {
        if (this.inProgress) return;
        this.showErrors = true;
        if (!this.termsAccepted || !this.policiesAccepted) {
          showNotification(i18n.t('auth.termsAcceptedError'), 'info', 3000);
        } else if (!this.isPasswordValid) {
          showNotification(i18n.t('auth.invalidPasswordDescription'), 'info', 2500);
        } else if (this.usernameTaken) {
          // That may be said of an earlier name: the answer for this one can have been lost.
          if (USERNAME.test(this.username)) this.validateUser(this.username);
        } else if (this.username && !getEmailError(this.email)) {
          captcha.show();
        }
      },

      onCaptchResult(answer: string) {
        this.captcha = answer;
        captcha.hide();
        void this.register();
      },

      async register() {
        if (this.inProgress) return;
        this.inProgress = true;
        // The fields may hold something else by the time of the sign-in.
        const { username, password } = this;
        try {
          await resolve('auth').register({
            username,
            email: this.email.trim(),
            password,
            exclusive_promotions: this.exclusivePromotions,
            captcha: this.captcha,
          });
          await api.clearCookies();
          await delay(COOKIE_WAIT);
          await signIn(username, password);
        } catch (failure) {
          log.exception('[RegisterStore]', failure);
          if (isHandled(failure)) return;
          const message = failure instanceof Error && failure.message;
          if (message) showNotification(message, 'warning', 3000);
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
  return store;

  async function checkUsername(username: string): Promise<void> {
    try {
      const { valid } = await api.get<{ valid: boolean }>('api/v3/register/validate', { username });
      runInAction(() => {
        // The answer may be late, for a name that is no longer there.
        if (username === store.username) store.usernameTaken = !valid;
      });
    } catch {
      // The server will say so when the name is taken.
    }
  }

  /** Never fails: the account is there, whatever becomes of the sign-in. */
  async function signIn(username: string, password: string): Promise<void> {
    // Whoever has gone back to the account that they have is not taken away from it.
    const signal = session.userLoggedIn ? left.signal : undefined;
    const login = () => resolve('auth').login(username, password, true, signal);
    try {
      await login();
      i18n.setLocaleBackend();
    } catch {
      await login().catch((failure: unknown) => {
        showNotification(i18n.t('auth.failedToLoginNewAccount'), 'info');
        log.exception('[RegisterStore] login', failure);
      });
    }
  }
}
