import { useWindowDimensions } from 'react-native';

/** A wider sheet is hard to read and its buttons are far from the thumb. */
const WIDEST_SHEET = 600;

/** Centres a sheet of the whole window on a tablet. */
export function useSheetMargin() {
  const { width } = useWindowDimensions();
  return { marginHorizontal: Math.max(0, (width - WIDEST_SHEET) / 2) };
}
