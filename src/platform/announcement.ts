import { AccessibilityInfo, Platform } from 'react-native';

/** Has VoiceOver say what appears in a live region: an iPhone has none. Others speak by themselves. */
export function announce(text: string): void {
  if (Platform.OS !== 'ios') return;
  // Otherwise it is lost where a sheet closes at the same time, since VoiceOver then reads what comes into view.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { priority: 'high' });
}
