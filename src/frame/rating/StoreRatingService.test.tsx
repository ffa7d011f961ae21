/*
 * Drives the rating service with fake timers and a recorded `push` in place of real navigation, so
 * a test decides when time passes and how the sheet is answered. `create` stands for a start of
 * the app: a new service reads its score and last prompt from the storage, which is emptied before
 * each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import * as constants from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import type { BottomSheetParams, RouteSheetControls } from '@/kit/sheets/pushBottomSheet';
import { openInAppBrowser } from '@/platform/inAppBrowser';
import { StoreRatingService } from './StoreRatingService';

jest.mock('@/platform/inAppBrowser');

const { storages } = serviceLocator;
const DAY = 24 * 60 * 60 * 1000;
const create = () => new StoreRatingService(storages, serviceLocator.log);

const push = jest.fn<void, [string, BottomSheetParams]>();
serviceLocator.register('navigation', () => ({ push }) as never);

/** Does what is wanted in the sheet that has opened last, and lets it close. */
async function answer(tap: () => void) {
  // Plays the sheet's part: renders what was pushed, taps, and then reports the closing. The last
  // step lets the promises behind the answer run, so that the date is stored and any link opened
  // before the test goes on.
  const { component, onClose } = push.mock.lastCall![1];
  const sheet = { close: jest.fn() } as Partial<RouteSheetControls> as RouteSheetControls;
  const { unmount } = render(<>{component(sheet)}</>);
  tap();
  unmount();
  onClose?.();
  await jest.advanceTimersByTimeAsync(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  storages.app.clearAll();
  jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('the fourth post after a first start asks, once, and then not for 120 days', async () => {
  const rating = create();
  rating.track('appSession');
  for (let post = 1; post <= 3; post += 1) rating.track('createPost', true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(push).not.toHaveBeenCalled();

  // The post starts the delay of 500 ms, and the upvote falls into it, so it must not open a
  // second sheet.
  rating.track('createPost', true);
  rating.track('upvote', true);
  await jest.advanceTimersByTimeAsync(499);
  expect(push).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(push).toHaveBeenCalledTimes(1);

  await answer(() => {});
  expect(Linking.openURL).not.toHaveBeenCalled();
  // The score was saved 2000 ms after the third post, by then with the fourth and the upvote in
  // it. The new service therefore starts above the threshold, and only the stored date keeps it
  // quiet.
  const afterRestart = create();
  for (const each of [rating, afterRestart]) {
    for (let post = 1; post <= 5; post += 1) each.track('createPost', true);
    await jest.advanceTimersByTimeAsync(1000);
  }
  expect(push).toHaveBeenCalledTimes(1);

  await jest.advanceTimersByTimeAsync(120 * DAY);
  // The time is up, but an event without `mayPrompt` does not ask.
  rating.track('downvote');
  await jest.advanceTimersByTimeAsync(1000);
  expect(push).toHaveBeenCalledTimes(1);
  rating.track('upvote', true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(push).toHaveBeenCalledTimes(2);
});

test('whoever is pleased is taken to the store, and who is not to the feedback form', async () => {
  const rating = create();
  // Not awaited, as it settles only once the sheet is answered. Calling `prompt` directly also
  // skips `shouldPrompt`, so the second call below asks again without a wait.
  void rating.prompt();
  await jest.advanceTimersByTimeAsync(0);
  await answer(() => fireEvent.press(screen.getByText('Yes')));
  expect(Linking.openURL).toHaveBeenCalledWith('market://details?id=com.velms.mobile');
  expect(openInAppBrowser).not.toHaveBeenCalled();

  void rating.prompt();
  await jest.advanceTimersByTimeAsync(0);
  await answer(() => fireEvent.press(screen.getByText('No')));
  expect(Linking.openURL).toHaveBeenCalledTimes(1);
  expect(openInAppBrowser).toHaveBeenCalledTimes(1);
});

test('a burst of events is written once', async () => {
  const write = jest.spyOn(storages.app, 'set');
  const rating = create();
  for (let view = 1; view <= 20; view += 1) {
    rating.track('viewPost');
    // One millisecond short of the save delay, so each view starts it anew and nothing is written
    // for 20 * 1999 = 39980 ms.
    await jest.advanceTimersByTimeAsync(1999);
  }
  expect(write).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  // Twenty views add up to 2 in fractions, hence the tolance for rounding.
  expect(write.mock.calls).toEqual([['APP_SCORES', expect.closeTo(2)]]);
});

test('another network neither counts nor asks', async () => {
  jest.replaceProperty(constants, 'IS_TENANT', true);
  const rating = create();
  for (let post = 1; post <= 5; post += 1) rating.track('createPost', true);
  // Longer than both the prompt and the save delay, so a late sheet or write would show.
  await jest.advanceTimersByTimeAsync(5000);
  expect(push).not.toHaveBeenCalled();
  expect(storages.app.getNumber('APP_SCORES')).toBeUndefined();
});
