import { Extrapolation, interpolate } from 'react-native-reanimated';

/** How far the fingers move apart for the nearest picture, and how far together for the widest. */
const SCALE_FULL_ZOOM = 3;
const PINCH = [1 - 1 / SCALE_FULL_ZOOM, 1, SCALE_FULL_ZOOM];

export interface ZoomRange {
  minZoom: number;
  maxZoom: number;
}

/** What the fingers make of the zoom that they began with. */
export function pinchZoom(scale: number, start: number, { minZoom, maxZoom }: ZoomRange): number {
  'worklet';
  return interpolate(scale, PINCH, [minZoom, start, maxZoom], Extrapolation.CLAMP);
}
