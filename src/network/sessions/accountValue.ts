import { observable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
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
    const write = (value: Value) => attempt(key, () => user?.setObject(key, value));
    const stored = attempt(key, () => user?.getObject<Value>(key));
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

/** A full or damaged device costs what is stored, and not what is done with it. */
function attempt<Result>(key: string, task: () => Result): Result | undefined {
  try {
    return task();
  } catch (failure) {
    serviceLocator.log.exception(`[accountValue] ${key}`, failure);
    return undefined;
  }
}
