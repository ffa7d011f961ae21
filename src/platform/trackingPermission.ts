/** Asks the member, once, whether the app may follow them into other apps. */
export async function askForTrackingPermission(): Promise<boolean> {
  // Only there on phones, and not needed before somebody asks.
  const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency');
  return (await requestTrackingPermissionsAsync()).granted;
}
