import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The state of one password gate. */
export function createPasswordConfirmStore(onAccepted: (password: string) => void) {
  return makeAutoObservable(
    {
      password: '',
      error: false,
      inProgress: false,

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
        const { password } = this;
        this.setError(false);
        this.setInProgress(true);
        try {
          await serviceLocator.resolve('auth').validatePassword(password);
        } catch {
          this.setError(true);
          this.setInProgress(false);
          return;
        }
        // The gate goes now: it stays busy, so that nobody knocks once more.
        this.setPassword('');
        onAccepted(password);
      },
    },
    {},
    { autoBind: true },
  );
}
