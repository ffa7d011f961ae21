/*
 * Starts the reporter, records the events that its client is about to send, and compares the one
 * report with the requests made before it. The order matters: the client has to exist before the
 * listener is added, and the breadcrumbs before the promise fails.
 */
import { addBreadcrumb, close, getClient, type ErrorEvent } from '@sentry/react-native';
import { waitFor } from '@testing-library/react-native';

import { startCrashReporter } from './crashReporter';

jest.unmock('./crashReporter');
afterAll(close);

test('a promise that fails unheard is reported, and the requests before it without what they asked for', async () => {
  startCrashReporter({
    endpoint: 'https://key@reports.example/1',
    ignoredMessages: [],
    isWorthReporting: () => true,
  });
  await waitFor(() => expect(getClient()).toBeDefined());
  const reports: ErrorEvent[] = [];
  getClient()?.on('beforeSendEvent', (event) => reports.push(event as ErrorEvent));

  for (const url of [
    'https://www.velms.example/api/v3/notifications/push/token/secret?cb=1',
    'https://www.velms.example/api/graphql',
    'https://files.example/secret/file.jpg?signature=secret',
  ]) {
    const data = { method: 'GET', status_code: 200, url, request_body: 'secret' };
    addBreadcrumb({ type: 'http', category: 'xhr', data });
  }
  void Promise.reject(new Error('Nobody listens'));

  await waitFor(() => expect(reports).toHaveLength(1));
  const [{ exception, breadcrumbs } = {} as ErrorEvent] = reports;
  expect(exception?.values?.[0]?.value).toBe('Nobody listens');
  // The first address loses all that follows `notifications`, as one word after the version is
  // kept. The last has no `/api/` behind its host, so the host alone is left. `request_body` is
  // dropped from each.
  expect(breadcrumbs?.map(({ data }) => data)).toEqual(
    [
      'www.velms.example/api/v3/notifications',
      'www.velms.example/api/graphql',
      'files.example',
    ].map((place) => ({ method: 'GET', status_code: 200, url: `https://${place}` })),
  );
});
