/** A result that its caller can give up: it is then undefined, at once and without a failure. */
export interface Cancellable<Result> extends Promise<Result | undefined> {
  cancel(onCanceled?: () => void): void;
  isCanceled(): boolean;
}

/** Starts work that is told when its result is no longer wanted. */
export function cancellable<Result>(
  work: (canceled: AbortSignal) => Promise<Result>,
): Cancellable<Result> {
  const controller = new AbortController();
  const { signal } = controller;
  const result = new Promise<Result | undefined>((resolve, reject) => {
    signal.addEventListener('abort', () => resolve(undefined));
    work(signal).then(resolve, reject);
  });
  return Object.assign(result, {
    cancel(onCanceled?: () => void) {
      controller.abort();
      onCanceled?.();
    },
    isCanceled: () => signal.aborted,
  });
}
