import type { View } from 'react-native';

/** Tells the height of a view that is laid out already, before the next frame. */
export function measureHeight(view: View, onMeasured: (height: number) => void): void {
  view.measure((_x, _y, _width, height) => onMeasured(height));
}
