/*
 * Holds the three fields of a password form, each with its own error, and sends the change. `save`
 * passes through steps that each end it on failure: the fields must be filled, the current
 * password must prove right, and the new one must meet the rules and match its confirmation. Only
 * then is the request delivered. What is wrong with a field is put into the errors here, while
 * other failures become a toast unless they are handled already.
 */
import { makeAutoObservable } from 'mobx';

import { isOwnPassword } from '@/auth/security/isOwnPassword';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isHandled } from '@/foundation/errors/isHandled';
import { showNotification } from '@/foundation/toasts/showNotification';
import { checkPasswordRules } from '@/kit/inputs/checkPasswordRules';
import { getErrorMessage } from '@/models/entities/getErrorMessage';
import { deliver } from '@/network/changes/deliver';

/** The state of one change of the password. `onChanged` runs once the account has the new one. */
export function createPasswordStore(onChanged: () => void) {
  const { api, i18n, log, resolve } = serviceLocator;

  return makeAutoObservable(
    {
      currentPassword: '',
      currentPasswordError: '',
      newPassword: '',
      newPasswordError: '',
      confirmationPassword: '',
      confirmationPasswordError: '',
      /** The member is choosing the new one. */
      passwordFocused: false,

      setCurrentPassword(password: string) {
        this.currentPassword = password;
        this.setCurrentPasswordError('');
      },

      setCurrentPasswordError(error: string) {
        this.currentPasswordError = error;
      },

      setNewPassword(password: string) {
        this.newPassword = password;
        this.newPasswordError = '';
      },

      setConfirmationPassword(password: string) {
        this.confirmationPassword = password;
        this.confirmationPasswordError = '';
      },

      setPasswordFocused(isFocused: boolean) {
        this.passwordFocused = isFocused;
      },

      /** Never fails: the member is told what is wrong, and where. */
      async save() {
        // Copied before the first `await`, so the password that is sent is the one that was
        // checked, even if the member types on meanwhile.
        const { currentPassword } = this;
        if (!this.checkFilled()) return;
        try {
          if (!(await isOwnPassword(currentPassword))) {
            // Set through an action, because code after an `await` no longer runs inside the one
            // that `save` began in.
            this.setCurrentPasswordError(i18n.t('auth.invalidPassword'));
            return;
          }
          if (!this.checkNewPassword()) return;
          // Nothing is awaited between the check and this read, so what was checked is what is
          // sent.
          const { newPassword } = this;
          await deliver<unknown>(
            () =>
              resolve('settingsApi').submitSettings({
                password: currentPassword,
                new_password: newPassword,
              }),
            async () => (await isOwnPassword(newPassword)) || undefined,
          );
        } catch (failure) {
          if (isHandled(failure)) return;
          showNotification(getErrorMessage(failure) || i18n.t('errorMessage'), 'danger');
          return;
        }
        // The new password holds, whatever becomes of them.
        await api.clearCookies().catch((failure: unknown) => {
          log.exception('[SettingsPassword] clearing cookies', failure);
        });
        // The fields go as they are: a phone reads them then, and offers to keep the new password.
        onChanged();
      },

      // Sets all three errors instead of stopping at the first, so every empty field shows at
      // once, and a filled one loses its old error.
      checkFilled(): boolean {
        const missing = i18n.t('auth.fieldRequired');
        this.currentPasswordError = this.currentPassword ? '' : missing;
        this.newPasswordError = this.newPassword ? '' : missing;
        this.confirmationPasswordError = this.confirmationPassword ? '' : missing;
        return Boolean(this.currentPassword && this.newPassword && this.confirmationPassword);
      },

      checkNewPassword(): boolean {
        const { newPassword, confirmationPassword } = this;
        // The rules come before the match: a weak password that also differs from its confirmation
        // gets only the first message. "Changed1!" confirmed as "Changed1" gets the second.
        this.newPasswordError = !checkPasswordRules(newPassword).all
          ? i18n.t('settings.invalidPassword')
          : newPassword !== confirmationPassword
            ? i18n.t('settings.passwordsNotMatch')
            : '';
        return !this.newPasswordError;
      },
    },
    {},
    { autoBind: true },
  );
}
