/** Takes the place of the system's own way with errors that nothing in the app has caught. */
export function onScriptError(handler: (failure: unknown, isFatal: boolean) => void): void {
  ErrorUtils.setGlobalHandler((failure: unknown, isFatal) => handler(failure, isFatal ?? false));
}
