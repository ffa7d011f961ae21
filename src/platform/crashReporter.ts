import { captureException } from '@sentry/react-native';

/** Sends a failure to the crash reporter; the extra fields belong to this one report. */
export function reportException(failure: Error, extra?: Record<string, unknown>): void {
  captureException(failure, extra && { extra });
}
