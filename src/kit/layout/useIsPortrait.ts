import { useWindowDimensions } from 'react-native';

/** Whether the window is taller than wide; follows its size. */
export function useIsPortrait(): boolean {
  const { width, height } = useWindowDimensions();
  return height > width;
}
