import { AppState } from 'react-native';

/**
 * Asks the member, once, whether the app may follow them into other apps. Answers with nothing if the system has
 * not let it ask.
 */
export async function askForTrackingPermission(): Promise<boolean | undefined> {
  // Only there on phones, and not needed before somebody asks.
  const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency');
  await untilActive();
  const { granted, status } = await requestTrackingPermissionsAsync();
  return status === 'undetermined' ? undefined : granted;
}

/** The system shows no second question beside another, such as whether to send notifications. */
function untilActive(): Promise<void> {
  return new Promise((resolve) => {
    if (AppState.currentState === 'active') {
      resolve();
      return;
    }
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
}
