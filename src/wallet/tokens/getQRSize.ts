import { Dimensions } from 'react-native';

/** A share of the window's shorter side, in whole points. */
export function getQRSize(ratio = 1): number {
  const { width, height } = Dimensions.get('window');
  return Math.floor(Math.min(width, height) * ratio);
}
