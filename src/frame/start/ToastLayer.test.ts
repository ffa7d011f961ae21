/*
 * Sends notifications through showToast, with the toast library mocked, and checks what is
 * announced and what a tap does.
 */
import { AccessibilityInfo, Platform } from 'react-native';
import { toast } from 'sonner-native';

import { registerToast, showNotification } from '@/foundation/toasts/showNotification';
import '@/registerServices';

import { showToast } from './ToastLayer';

// The library's toast is a function that also carries dismiss, and showToast uses both.
jest.mock('sonner-native', () => ({ toast: Object.assign(jest.fn(), { dismiss: jest.fn() }) }));

test.each([
  { system: 'ios', said: ['Offline\nTry again'] },
  // It reads the live region of the toast itself.
  { system: 'android', said: [] },
] as const)('a screen reader says once what a toast says: $system', ({ system, said }) => {
  jest.useFakeTimers();
  // Only the platform differs between the rows. Message and second line are announced as one text,
  // joined by a line break.
  jest.replaceProperty(Platform, 'OS', system);
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mockClear();
  registerToast(showToast);
  showNotification('Offline', 'danger', 5000, 'Try again');
  expect(announce.mock.calls.map(([text]) => text)).toEqual(said);
});

test('a toast that opens a screen does not stay over it', () => {
  const open = jest.fn();
  registerToast(showToast);
  showNotification('Confirm your email address', 'info', 3000, undefined, false, open);
  const [, options] = jest.mocked(toast).mock.lastCall!;
  (options as { onPress: () => void }).onPress();
  expect(open).toHaveBeenCalledTimes(1);
  // The id is made of message and second line, so here it is the message followed by a line break.
  expect(toast.dismiss).toHaveBeenCalledWith(options!.id);
});
