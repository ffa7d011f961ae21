/** In milliseconds. */
const LONGEST_DELAY = 300;

/**
 * Runs the task once the app has time for it: what moves or is being touched goes first.
 *
 * @param longestDelay a busy screen delays the task by no more than this
 */
export function runAfterInteractions(task: () => void, longestDelay = LONGEST_DELAY): void {
  // Safari has no idle callbacks.
  if (typeof requestIdleCallback === 'function') {
    requestIdleCallback(task, { timeout: longestDelay });
  } else {
    setTimeout(task, 0);
  }
}
