import { setStringAsync } from 'expo-clipboard';

export function copyToClipboard(text: string): void {
  setStringAsync(text).catch(() => undefined);
}
