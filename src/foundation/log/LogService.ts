/*
 * Drops what `log`, `info` and `warn` are given, writes `error` to the console, and passes only
 * failures that nobody expects to the crash reporter. On both ways out an Error goes through
 * `withoutSecrets` first.
 */
import { reportException } from '@/platform/crashReporter';
import { shouldReportToSentry } from './shouldReportToSentry';
import { withoutSecrets } from './withoutSecrets';

export class LogService {
  log(..._messages: unknown[]): void {}

  info(..._messages: unknown[]): void {}

  warn(..._messages: unknown[]): void {}

  error(...messages: unknown[]): void {
    console.error(
      ...messages.map((message) => (message instanceof Error ? withoutSecrets(message) : message)),
    );
  }

  /** Reports a failure that nobody expects; `where` names the place: "[FeedStore] loading". */
  exception(where: string, failure: unknown): void;
  exception(failure: unknown): void;
  exception(first: unknown, second?: unknown): void {
    // With one argument `second` is undefined, so `first` is the failure and no place is sent.
    const failure = second || first;
    if (shouldReportToSentry(failure)) {
      reportException(withoutSecrets(failure), second ? { where: first } : undefined);
    }
  }
}
