import { serviceLocator } from '../container/serviceLocator';

/**
 * Reads or writes the device. One that is full or damaged costs what is stored, and not what the member
 * is doing.
 *
 * @param what names it in the log
 */
export function tryStorage<Result>(what: string, task: () => Result): Result | undefined {
  try {
    return task();
  } catch (failure) {
    serviceLocator.log.error(`[Storage] ${what}`, failure);
    return undefined;
  }
}
