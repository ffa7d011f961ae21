/** A busy screen delays the task by no more than this, in milliseconds. */
const LONGEST_DELAY = 300;

/** Runs the task once the app has time for it: what moves or is being touched goes first. */
export function runAfterInteractions(task: () => void): void {
  // Safari has no idle callbacks.
  if (typeof requestIdleCallback === 'function') {
    requestIdleCallback(task, { timeout: LONGEST_DELAY });
  } else {
    setTimeout(task, 0);
  }
}
