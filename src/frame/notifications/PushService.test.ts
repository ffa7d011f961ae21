/*
 * Runs the push service against a signed-in session and a sandboxed server, with the phone's side
 * mocked. The deep links are replaced by a recorder that notes each link together with the account
 * active at that moment, which shows whether a switch of accounts came before the navigation. The
 * tests share one service and one session, so an account switched to in one stays active
 * afterwards.
 */
import { APP_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import {
  fetchPushToken,
  getLaunchNotification,
  type NotificationData,
} from '@/platform/pushNotifications';
import '@/registerServices';
import { sandboxFor } from '../../../testing/sandboxFor';
import { signIn } from '../../../testing/signIn';
import { PushService } from './PushService';

// `openNotification` waits for this before it navigates. Here it settles at once, so no navigator
// has to be mounted.
jest.mock('../navigation/readiness', () => ({ whenAppIsOpen: async () => {} }));

const { session } = serviceLocator;
const analytics = { trackPushNotificationOpenedEvent: jest.fn() };

/** Where notifications have led, and whom. */
const opened: [username: string, link: string][] = [];
const navigate = (link: string) => opened.push([session.getUser().username, link]);
serviceLocator.register('deepLinks', () => ({ navigate }) as never);

const sandbox = sandboxFor('linus');
let push: PushService;

// Created once, because the constructor subscribes to opened notifications and a service for each
// test would add another listener.
beforeAll(async () => {
  await signIn('ada');
  push = new PushService(serviceLocator.api, analytics, serviceLocator.log, session);
});
beforeEach(() => {
  opened.length = 0;
  jest.clearAllMocks();
});

const guidOf = (username: string) =>
  session.getSessions().find(({ user }) => user.username === username)!.user.guid;

/** The member taps a notification and waits for what it opens. */
async function open(data: NotificationData) {
  jest.mocked(getLaunchNotification).mockResolvedValueOnce(data as never);
  await push.handleInitialNotification();
}

test('the notifications of the account come to this device', async () => {
  jest.mocked(fetchPushToken).mockResolvedValueOnce('this/phone');
  await push.registerToken();
  expect(sandbox.requests.at(-1)).toMatchObject({
    path: 'api/v3/notifications/push/token',
    body: { service: 'fcm', token: 'this/phone' },
    status: 200,
  });
  expect(push.getToken()).toBe('this/phone');

  // A phone may lack the service for good, and must not report that at every sign-in.
  const report = jest.spyOn(serviceLocator.log, 'exception');
  // Keeps the expected error out of the test's output. `fetchToken` catches the failure and logs
  // it as an error, so `registerToken` sees no token and returns before it posts anything.
  const write = jest.spyOn(console, 'error').mockReturnValueOnce();
  jest.mocked(fetchPushToken).mockRejectedValueOnce(new Error('No service'));
  await push.registerToken();
  expect(report).not.toHaveBeenCalled();
  expect(write).toHaveBeenCalledWith('[PushService] registration failed', expect.any(Error));
});

test('a notification opens its screen for the member it was sent to', async () => {
  const post = `${APP_URI}newsfeed/9`;
  const list = `${APP_URI}notifications/`;
  await open({ uri: post });
  await open({ uri: 'https://evil.example/newsfeed/9', user_guid: guidOf('ada') });
  await open({});
  await open({ uri: post, user_guid: guidOf('linus') });
  await open({ uri: post, user_guid: Number.MAX_SAFE_INTEGER });
  // Five taps give four entries. A foreign address and a missing one both lead to the list, and
  // the fourth tap switches to linus first. The last receiver has no account here, so the session
  // still differs from it after the attempt and nothing opens.
  expect(opened).toEqual([
    ['ada', post],
    ['ada', list],
    ['ada', list],
    ['linus', post],
  ]);
  expect(session.getUser().username).toBe('linus');
  // The tap without a `uri` is not tracked, while the one that opened nothing is, since tracking
  // comes before the account is looked at.
  expect(analytics.trackPushNotificationOpenedEvent).toHaveBeenCalledTimes(4);
});
