/*
 * Copies text without waiting for it; a failed copy is dropped silently.
 */
import { setStringAsync } from 'expo-clipboard';

export function setClipboard(text: string): void {
  setStringAsync(text).catch(() => undefined);
}
