import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** How long Android lets the picture fade, in milliseconds. By itself it would keep the posts below it for 400. */
const FADING = 100;

/** Keeps the picture that the system shows at the start of the app until `hideSplash`. */
export function holdSplash(): void {
  preventAutoHideAsync().catch(() => undefined);
  setOptions({ duration: FADING });
}

/** May be called again. */
export function hideSplash(): void {
  hideAsync().catch(() => undefined);
}
