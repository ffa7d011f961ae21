import { requireOptionalNativeModule } from 'expo';

interface Headphones {
  addListener(event: 'lost', listener: () => void): unknown;
}

/**
 * Tells when headphones are pulled out or have gone out of reach: what plays would go on for all to hear. An iPhone
 * pauses it by itself, and only Android has `modules/headphones`.
 */
export function onHeadphonesLost(listener: () => void): void {
  requireOptionalNativeModule<Headphones>('Headphones')?.addListener('lost', listener);
}
