/*
 * Runs the analytics service with the real client against a sandbox and looks at the events that
 * the client queues. The mock wraps `startAnalytics` to listen to that queue and to stop it from
 * sending. Each test acts through the service or the session, then calls `sent`, which returns the
 * new events and empties the list. A test therefore calls it once after a login to discard what
 * that caused.
 */
import { waitFor } from '@testing-library/react-native';
import type { Linking as LinkingModule } from 'react-native';

import type * as FeatureFlags from '@/network/config/featureFlags';
import type { UseAnalytics } from '@/platform/productAnalytics';
import { openSandbox } from '../../../testing/openSandbox';
import { startClient } from '../../../testing/startClient';
import type * as FrameServices from '../registerFrameServices';
import type { AnalyticsService } from './AnalyticsService';

interface SentEvent {
  event: string;
  distinct_id: string;
  properties: Record<string, unknown>;
}

interface EventQueue {
  on(event: '*', listener: (type: string, message?: SentEvent) => void): void;
  flush(): Promise<void>;
}

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockSent: SentEvent[] = [];
let mockUse: UseAnalytics;

// What the real client is about to send.
jest.mock('@/platform/productAnalytics', () => ({
  startAnalytics(project: object) {
    mockUse = jest.requireActual('@/platform/productAnalytics').startAnalytics(project);
    // Asked for before the service gets hold of the client, so that the listener comes ahead of
    // the service's own calls.
    void mockUse((client) => {
      const queue = client as unknown as EventQueue;
      queue.on('*', (_, message) => {
        if (message?.event) mockSent.push(message);
      });
      // It would go out some seconds later, when the test may be over.
      queue.flush = async () => {};
    });
    return mockUse;
  },
}));

process.env.EXPO_PUBLIC_POSTHOG_API_KEY = 'project';

const PASSWORD = 'Sandbox1!';
/**
 * The name in this link is what the test of the app's start searches for.
 */
const LAUNCH_LINK = 'https://www.velms.example/forgot-password;username=grace;code=123456';
const FLAG = 'epic-358-chat-mob';

const sandbox = openSandbox();
let client: ReturnType<typeof startClient>;
let analytics: AnalyticsService;

beforeEach(() => {
  client = startClient();
  const { Linking } = jest.requireActual<{ Linking: typeof LinkingModule }>('react-native');
  // The link comes in a later turn of the event loop, not at once.
  jest
    .spyOn(Linking, 'getInitialURL')
    .mockImplementation(() => new Promise((resolve) => setImmediate(resolve, LAUNCH_LINK)));
  client.storages.session.clearAll();
  jest
    .requireActual<typeof FrameServices>('../registerFrameServices')
    .registerFrameServices(client.serviceLocator);
  analytics = client.serviceLocator.resolve('analytics');
  // The start of the app must be reported after this line, or its test would wait in vain.
  mockSent.length = 0;
});

/** What was sent since the last call, without what the client adds by itself. */
async function sent(): Promise<[string, object][]> {
  // An empty use, awaited, gives the uses before it their turn.
  await mockUse(() => {});
  return mockSent
    .splice(0)
    .filter(({ event }) => !/^(Application|\$identify)/.test(event))
    .map(({ event, properties }) => [event, properties]);
}

test('screens are told with where the member came from, and without what opens an account', async () => {
  // Only strings and numbers are passed on, so `entity` and `done` are dropped.
  analytics.onNavigatorStateChange('Newsfeed', { tab: 'top', count: 2, entity: {}, done: true });
  // The name is the same as before, so other parameters make no new event.
  analytics.onNavigatorStateChange('Newsfeed', { tab: 'latest' });
  // A sheet sends no event, yet it is remembered and becomes the previous screen of the next one.
  analytics.onNavigatorStateChange('Comments');
  analytics.onNavigatorStateChange('ResetPassword', { username: 'ada', code: '123456' });
  analytics.onNavigatorStateChange('WebView', { url: 'https://pay.example/one-time/42' });
  const screen = (name: string, previous_screen: string | null, screen_params: object) => [
    '$screen',
    expect.objectContaining({ $screen_name: name, previous_screen, screen_params }),
  ];
  expect(await sent()).toEqual([
    screen('Newsfeed', null, { tab: 'top', count: 2 }),
    screen('ResetPassword', 'Comments', {}),
    screen('WebView', 'ResetPassword', {}),
  ]);
});

test('a link tells where it was found, but nothing else that it carries', async () => {
  // `$set` is compared as a whole, so `invited_by` in it would fail the test. The value of
  // `utm_source` arrives decoded.
  const link = 'https://www.velms.example/newsfeed/9?utm_source=my%20mail&invited_by=grace#comment';
  analytics.trackDeepLinkReceivedEvent(link);
  analytics.trackPushNotificationOpenedEvent('velmsapp://newsfeed/9?x=1');
  // This cannot be parsed as a URL, so no third event is expected.
  analytics.trackPushNotificationOpenedEvent('no link');
  expect(await sent()).toEqual([
    [
      'deeplink_opened',
      expect.objectContaining({
        $current_url: 'https://www.velms.example/newsfeed/9',
        $set: { utm_source: 'my mail' },
        $set_once: { initial_utm_source: 'my mail' },
        utm_source: 'my mail',
      }),
    ],
    [
      'push_notification_opened',
      expect.objectContaining({ $current_url: 'velmsapp://newsfeed/9', $set: {} }),
    ],
  ]);
});

test('the start of the app is counted without the link that led to it', async () => {
  // Reads the list directly, because `sent` filters out events whose names begin with
  // "Application".
  const findStart = () => mockSent.find(({ event }) => event === 'Application Opened');
  await waitFor(() => expect(findStart()).toBeDefined());
  expect(JSON.stringify(findStart())).not.toContain('grace');
});

test('a member who opted out is not counted, nor is anybody in between', async () => {
  const { auth, api, session, serviceLocator } = client;
  await auth.login('hana', PASSWORD);
  await api.post('api/v1/settings', { opt_out_analytics: true });
  // The service follows the settings in the configuration, so the posted choice has to be fetched
  // first.
  await serviceLocator.config.update();
  await auth.login('linus', PASSWORD);
  await sent();
  analytics.trackClick('vote:up');
  // The second account has not opted out, so its click counts.
  expect(await sent()).toHaveLength(1);

  await auth.loginWithIndex(0);
  analytics.trackClick('vote:up');
  // The logout resets the client, and the click that follows must still not be sent.
  session.logout(false);
  analytics.trackClick('vote:up');
  expect(await sent()).toEqual([]);

  await auth.loginWithIndex(1);
  // Takes effect without a round trip: the service reacts to the changed settings, so of the two
  // clicks only the second is sent.
  analytics.setOptOut(true);
  analytics.trackClick('vote:up');
  analytics.setOptOut(false);
  analytics.trackClick('vote:down', [analytics.buildEntityContext({ guid: '7' })]);
  expect(await sent()).toEqual([
    ['dataref_click', expect.objectContaining({ ref: 'vote:down', entity_guid: '7' })],
  ]);
});

test('each account takes part in an experiment once a day', async () => {
  const { hasVariation, updateFeatureFlags, useIsFeatureOn } = jest.requireActual<
    typeof FeatureFlags
  >('@/network/config/featureFlags');
  sandbox.network.feature_flags[FLAG] = 'blue';
  const exposures = async () =>
    (await sent()).map(([, properties]) => Object(properties).$feature_flag_response);
  await client.auth.login('ada', PASSWORD);
  await sent();

  // Stops the clock, so that the day passes only when the test says so.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  // The sandbox already has the flag, but the app keeps its old flags until `updateFeatureFlags`.
  expect(useIsFeatureOn(FLAG)).toBe(false);
  updateFeatureFlags();
  expect([hasVariation(FLAG), hasVariation([FLAG], 'blue')]).toEqual([false, true]);
  // Three looks, one report: the first look noted the time, and it carries the value of that
  // moment.
  expect(await exposures()).toEqual([false]);
  // One millisecond more than a day, since a note exactly a day old no longer holds back a report
  // either.
  now.mockReturnValue(Date.now() + 24 * 60 * 60 * 1000 + 1);
  expect(useIsFeatureOn(FLAG)).toBe('blue');
  expect(await exposures()).toEqual(['blue']);
  now.mockRestore();

  await client.auth.login('linus', PASSWORD);
  await sent();
  // The second flag is `true`, not "blue", so the answer is no. Both flags are reported, because
  // the notes are kept for each account.
  expect(hasVariation([FLAG, 'mobile-create-group-chat-new'], 'blue')).toBe(false);
  expect(await exposures()).toEqual(['blue', true]);
});
