import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the picture that the system shows at the start of the app until `hideSplash`. */
export function holdSplash(): void {
  preventAutoHideAsync().catch(() => undefined);
}

/** May be called again. */
export function hideSplash(): void {
  hideAsync().catch(() => undefined);
}
