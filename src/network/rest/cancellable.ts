/**
 * A result that its caller can give up. From then on it never settles, so whoever cancels also resets
 * what the code after an `await` would have.
 */
export interface Cancellable<Result> extends Promise<Result> {
  cancel(onCanceled?: () => void): void;
  isCanceled(): boolean;
}

/** Starts work that tells, through `onCancel`, how it is broken off. */
export function cancellable<Result>(
  work: (onCancel: (breakOff: () => void) => void) => Promise<Result>,
): Cancellable<Result> {
  let isCanceled = false;
  let breakOff = () => {};
  const result = new Promise<Result>((resolve, reject) => {
    work((handler) => {
      if (isCanceled) handler();
      else breakOff = handler;
    }).then(
      (value) => isCanceled || resolve(value),
      (failure: unknown) => isCanceled || reject(failure),
    );
  });
  return Object.assign(result, {
    cancel(onCanceled?: () => void) {
      isCanceled = true;
      breakOff();
      onCanceled?.();
    },
    isCanceled: () => isCanceled,
  });
}
