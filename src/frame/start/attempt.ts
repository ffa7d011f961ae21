import { serviceLocator } from '@/foundation/container/serviceLocator';

/** Runs one step of several that do not depend on each other. Its failure is logged and goes no further. */
export function attempt(step: string, task: () => unknown): void {
  const run = async () => {
    try {
      await task();
    } catch (failure) {
      serviceLocator.log.exception(`[App] ${step}`, failure);
    }
  };
  void run();
}
