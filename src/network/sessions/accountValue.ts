import { observable, runInAction } from 'mobx';

import { tryStorage } from '@/foundation/storages/tryStorage';
import { perAccount } from './accountBoundary';

interface AccountValue<Value> {
  get(): Value;
  set(value: Value): void;
}

/**
 * An observable value that stays on the device, for each account its own:
 *
 *     private readonly history = accountValue('history', (stored: string[] = []) => stored);
 *     this.history.set([text, ...this.history.get()]);
 *
 * While nobody is signed in it starts from nothing, and nothing is stored.
 *
 * @param restore makes the value of what was stored; what it leaves out leaves the device too
 */
export function accountValue<Value>(
  key: string,
  restore: (stored?: Value) => Value,
): AccountValue<Value> {
  const held = perAccount(({ user }) => {
    const write = (value: Value) => tryStorage(key, () => user?.setObject(key, value));
    const stored = tryStorage(key, () => user?.getObject<Value>(key));
    const value = restore(stored);
    if (stored !== undefined && value !== stored) write(value);
    return { box: observable.box(value, { deep: false }), write };
  });
  return {
    get: () => held().box.get(),
    set(value) {
      const { box, write } = held();
      runInAction(() => box.set(value));
      write(value);
    },
  };
}
