import { Linking, Platform } from 'react-native';

/**
 * Lets the user rate the app: on its page in the store, or in the dialog that iOS has for it. There is
 * no store for the browser.
 */
export async function openStoreReview(androidLink: string): Promise<void> {
  if (Platform.OS === 'android') {
    await Linking.openURL(androidLink);
    return;
  }
  const { isAvailableAsync, requestReview } = await import('expo-store-review');
  if (await isAvailableAsync()) await requestReview();
}
