import type { PostHog, PostHogOptions } from 'posthog-react-native';

import { openStore } from './keyValueStore';

type BeforeSend = Extract<PostHogOptions['before_send'], (event: never) => unknown>;

export type AnalyticsEvent = Parameters<BeforeSend>[0];

interface Project {
  /** Without one nothing is counted, and nothing loaded. */
  key: string;
  host: string;
  /** Sees every event before it is stored or sent. */
  beforeSend(event: AnalyticsEvent): AnalyticsEvent;
}

type AnalyticsClient = Pick<
  PostHog,
  'capture' | 'identify' | 'optedOut' | 'optIn' | 'optOut' | 'register' | 'screen' | 'unregister'
> & {
  /** Forgets the member. Whether anything may be sent at all stays as it was. */
  reset(): void;
};

/** Does something with the client, in the order of the calls, as soon as it has loaded. */
export type UseAnalytics = (act: (client: AnalyticsClient) => unknown) => Promise<unknown>;

/** The outside service that counts what members do. What cannot be sent yet waits on the device. */
export function startAnalytics({ key, host, beforeSend }: Project): UseAnalytics {
  if (!key) return () => Promise.resolve();

  const loading = import('posthog-react-native').then(({ PostHog, PostHogPersistedProperty }) => {
    const store = openStore('analytics');
    const client = new PostHog(key, {
      host,
      before_send: beforeSend,
      customStorage: {
        getItem: (name) => store.getString(name) ?? null,
        setItem: (name, value) => store.set(name, value),
      },
      // The network itself sets the flags.
      disableRemoteFeatureFlags: true,
      disableSurveys: true,
    });
    const forget = client.reset.bind(client);
    return Object.assign(client, {
      reset: () =>
        forget([
          PostHogPersistedProperty.OptedOut,
          PostHogPersistedProperty.InstalledAppBuild,
          PostHogPersistedProperty.InstalledAppVersion,
        ]),
    });
  });
  return (act) => loading.then(act);
}
