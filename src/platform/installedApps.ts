import { Platform } from 'react-native';

/** Whether the device has an app, by its store package. Only Android answers, for the ones in app.config.ts. */
export async function isAppInstalled(packageName: string): Promise<boolean> {
  if (Platform.OS !== 'android') return false;
  try {
    const { getApplicationIconAsync } = await import('expo-intent-launcher');
    return Boolean(await getApplicationIconAsync(packageName));
  } catch {
    return false;
  }
}
