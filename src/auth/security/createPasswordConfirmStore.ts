import { makeAutoObservable } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';

/** The state of one password gate. */
export function createPasswordConfirmStore(onAccepted: (password: string) => void) {
  return makeAutoObservable(
    {
      password: '',
      error: false,

      setPassword(password: string) {
        this.password = password;
      },

      setError(error: boolean) {
        this.error = error;
      },

      async submit() {
        const { password } = this;
        this.error = false;
        try {
          await serviceLocator.resolve('auth').validatePassword(password);
        } catch {
          this.setError(true);
          return;
        }
        this.setPassword('');
        onAccepted(password);
      },
    },
    {},
    { autoBind: true },
  );
}
