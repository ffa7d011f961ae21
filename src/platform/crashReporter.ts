import type * as Sentry from '@sentry/react-native';

interface ReporterSettings {
  /** The address of the project. Without one nothing is reported, and nothing loaded. */
  endpoint: string | undefined;
  ignoredMessages: string[];
  /** Sees the failure behind a report before it is sent. */
  isWorthReporting(failure: unknown): boolean;
}

/** Our own requests by what they are about, and of others the host alone. */
const PLACE = /^https?:\/\/[^/?#]+(?:\/api\/(?:v\d+\/)?[\w-]+)?/;

/** iOS would list requests a second time, with all that was asked for. */
const NATIVE_SETTINGS = { enableNetworkBreadcrumbs: false };

let reporter: Promise<typeof Sentry> | undefined;

/** Reports from now on, to an outside service, what goes wrong in the app and in the system below it. */
export function startCrashReporter(settings: ReporterSettings): void {
  if (!settings.endpoint) return;
  reporter = import('@sentry/react-native').then((sentry) => {
    sentry.init({
      ...NATIVE_SETTINGS,
      dsn: settings.endpoint,
      ignoreErrors: settings.ignoredMessages,
      beforeSend: (event, { originalException }) =>
        originalException && !settings.isWorthReporting(originalException) ? null : event,
      beforeBreadcrumb: withoutValues,
      // The app has a handler of its own for script errors, which reports them once.
      integrations: (defaults) =>
        defaults.map((each) =>
          each.name === 'ReactNativeErrorHandlers'
            ? sentry.reactNativeErrorHandlersIntegration({ onerror: false })
            : each,
        ),
    });
    return sentry;
  });
}

/** Sends a failure to the crash reporter; the extra fields belong to this one report. */
export function reportException(failure: Error, extra?: Record<string, unknown>): void {
  void reporter?.then((sentry) => sentry.captureException(failure, extra && { extra }));
}

/** Whose device the reports come from; nobody's after a sign-out. */
export function setReportedUser(guid: string | null): void {
  void reporter?.then((sentry) => sentry.setUser(guid === null ? null : { id: guid }));
}

/** The address of a request holds names, searches and keys. */
function withoutValues(step: Sentry.Breadcrumb): Sentry.Breadcrumb {
  if (step.type !== 'http') return step;
  const { method, status_code, url } = step.data ?? {};
  return { ...step, data: { method, status_code, url: PLACE.exec(String(url))?.[0] } };
}
