/*
 * Checks that the tracking question is put only once the app is active, and how the system's
 * status becomes the answer. The test sets the app's state by hand and calls the listeners that
 * the spy has recorded.
 */
import { AppState, type AppStateStatus } from 'react-native';

import { askForTrackingPermission } from './trackingPermission';

const mockAsk = jest.fn();
jest.mock('expo-tracking-transparency', () => ({ requestTrackingPermissionsAsync: mockAsk }));

test('the question waits until another one is answered, and one that was not put has no answer', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const switchTo = (state: AppStateStatus) => {
    AppState.currentState = state;
    listen.mock.calls.forEach(([, tell]) => tell(state));
  };
  mockAsk.mockResolvedValue({ status: 'denied', granted: false });
  switchTo('inactive');
  const answer = askForTrackingPermission();
  // Lets the function get past its dynamic import and add its listener, which `switchTo` then
  // reaches.
  await new Promise(setImmediate);
  switchTo('background');
  await new Promise(setImmediate);
  expect(mockAsk).not.toHaveBeenCalled();
  switchTo('active');
  expect(await answer).toBe(false);

  // The app is still active, so nothing waits here. `undetermined` gives undefined although
  // `granted` is false.
  mockAsk.mockResolvedValue({ status: 'undetermined', granted: false });
  expect(await askForTrackingPermission()).toBeUndefined();
});
