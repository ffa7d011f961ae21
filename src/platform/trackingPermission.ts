import { untilActive } from './untilActive';

/**
 * Asks the member, once, whether the app may follow them into other apps. Answers with nothing if the system has
 * not let it ask.
 */
export async function askForTrackingPermission(): Promise<boolean | undefined> {
  // Only there on phones, and not needed before somebody asks.
  const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency');
  // The system shows no second question beside another, such as whether to send notifications.
  await untilActive();
  const { granted, status } = await requestTrackingPermissionsAsync();
  return status === 'undetermined' ? undefined : granted;
}
