import type { View } from 'react-native';

/** In a browser, `measure` answers only after the frame. */
export function measureHeight(view: View, onMeasured: (height: number) => void): void {
  onMeasured(view.getBoundingClientRect().height);
}
