/*
 * Starts the crash reporter first and then takes over the script errors that nothing caught. A
 * non-fatal one is only logged, while a fatal Error is also reported, without its secrets, and
 * shown to the user.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { shouldReportToSentry } from '@/foundation/log/shouldReportToSentry';
import { withoutSecrets } from '@/foundation/log/withoutSecrets';
import { showAlert } from '@/platform/alert';
import { reportException, startCrashReporter } from '@/platform/crashReporter';
import { onScriptError } from '@/platform/scriptErrors';

/** Makes sure that whatever goes wrong from now on is heard of. */
export function setUpCrashReports(): void {
  startCrashReporter({
    endpoint: process.env.EXPO_PUBLIC_SENTRY_DSN,
    ignoredMessages: ['Non-Error exception captured with keys: code, domain, localizedDescription'],
    isWorthReporting: shouldReportToSentry,
  });
  onScriptError((failure, isFatal) => {
    // Looked up when a failure arrives, not when the handler is set.
    const { log } = serviceLocator;
    if (!isFatal) {
      log.error('Velms Uncaught (non-fatal)', failure);
      return;
    }
    if (failure instanceof Error) {
      reportException(withoutSecrets(failure));
      showAlert(
        'Unexpected error occurred',
        `\nError: Fatal: ${failure.name} ${failure.message}\n`,
        [{ text: 'Ok' }],
      );
    }
    // Reached by fatal failures of both kinds, so a thrown string is logged too.
    log.error('Velms Uncaught (fatal)', failure);
  });
}
