/*
 * Checks that a toast raised while the app is in the background waits until it is active again.
 */
import { render, waitFor } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { showNotification } from '@/foundation/toasts/showNotification';
import '@/registerServices';
import { AppMessageProvider } from './AppMessageProvider';

const mockShow = jest.fn();
jest.mock('./ToastLayer', () => ({ showToast: mockShow, ToastLayer: () => null }));

test('who is in another app is told once they are back', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const switchTo = (state: AppStateStatus) => {
    AppState.currentState = state;
    // Nothing in the test sends real state changes, so each registered listener is called by hand.
    listen.mock.calls.forEach(([, tell]) => tell(state));
  };
  render(<AppMessageProvider />);
  switchTo('background');
  showNotification('Not published');
  // Gives the pending promises a turn, or the check below would pass too early.
  await new Promise(setImmediate);
  expect(mockShow).not.toHaveBeenCalled();
  switchTo('active');
  await waitFor(() => expect(mockShow).toHaveBeenCalledTimes(1));
});
