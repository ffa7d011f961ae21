/** A browser goes on after any error, and writes it to the console by itself. */
export function onScriptError(handler: (failure: unknown, isFatal: boolean) => void): void {
  window.addEventListener('error', ({ error }) => handler(error, false));
}
