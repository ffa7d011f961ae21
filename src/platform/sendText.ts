import { Platform } from 'react-native';

/** Hands a text to another app. Android asks the member for one of those that take texts. */
export async function sendText(text: string): Promise<void> {
  if (Platform.OS !== 'android') throw new Error('Only Android hands texts to other apps');
  const { startActivityAsync } = await import('expo-intent-launcher');
  await startActivityAsync('android.intent.action.SEND', {
    type: 'text/plain',
    extra: { 'android.intent.extra.TEXT': text },
  });
}
