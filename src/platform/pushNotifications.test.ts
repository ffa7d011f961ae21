/*
 * Checks which data a tapped notification yields, and that one tap yields it a single time,
 * against a mock of the notification library. The test registers a listener, takes the callback
 * that the module has handed to the library, and feeds it made-up taps. The module remembers the
 * last tap it has handled, so the order of the taps matters.
 */
import {
  addNotificationResponseReceivedListener,
  getLastNotificationResponse,
  type NotificationResponse,
} from 'expo-notifications';

jest.unmock('./pushNotifications');
jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
}));

/** A tap as the system reports it. */
const tap = (identifier: string, content: object, trigger: object, date = 1) =>
  ({ notification: { date, request: { identifier, content, trigger } } }) as NotificationResponse;

test('a tapped notification brings what the server has sent with it, once, on both systems', async () => {
  const { getLaunchNotification, onNotificationOpened } = await import('./pushNotifications');
  const data = { uri: 'https://www.velms.example/newsfeed/9', user_guid: '12' };
  const onAndroid = tap('1', { data }, { type: 'push' });
  const onIos = tap('2', { data: null }, { type: 'push', payload: { aps: {}, ...data } });

  // The latest on a subject takes the place of the one before, with its name.
  const update = tap('2', { data: { uri: 'later' } }, { type: 'push' }, 2);

  const listener = jest.fn();
  onNotificationOpened(listener);
  await new Promise(setImmediate);
  // The module loads the library asynchronously, so its callback is there only after the wait
  // above.
  const report = jest.mocked(addNotificationResponseReceivedListener).mock.lastCall![0];
  // The repeated `onIos` has the key `2 1` both times and is told once. `update` shares its
  // identifier but not its date, so `2 2` counts as new.
  for (const response of [onAndroid, onIos, onIos, update]) report(response);
  expect(listener.mock.calls).toEqual([
    [expect.objectContaining(data)],
    [expect.objectContaining(data)],
    [{ uri: 'later' }],
  ]);

  jest.mocked(getLastNotificationResponse).mockReturnValue(update);
  // The listener was told of `2 2` last, so the same tap is not answered again as the launch.
  expect(await getLaunchNotification()).toBeUndefined();
});
