import { AccessibilityInfo, Platform } from 'react-native';

import { registerToast, showNotification } from '@/foundation/toasts/showNotification';
import '@/registerServices';

import { showToast } from './ToastLayer';

test.each([
  { system: 'ios', said: ['Offline\nTry again'] },
  // It reads the live region of the toast itself.
  { system: 'android', said: [] },
] as const)('a screen reader says once what a toast says: $system', ({ system, said }) => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', system);
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  registerToast(showToast);
  showNotification('Offline', 'danger', 5000, 'Try again');
  expect(announce.mock.calls.map(([text]) => text)).toEqual(said);
});
