import { BackHandler } from 'react-native';

/**
 * Asks the listener when the member presses the device's back button. The latest one is asked first,
 * and one that answers true has dealt with it. Returns how to stop listening.
 */
export function onBackPress(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

/** On phones React Navigation does so itself. */
export function closeScreensWithBackButton(_: unknown): void {}
