/*
 * Builds the styles of the camera's controls for both shapes of the window, where portrait takes
 * the value for the tall one first. The bar lies along the foot as a row in a tall window, and
 * stands along the right side as a column otherwise.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { portrait, useOrientationStyles } from '@/kit/layout/useOrientationStyles';

const EDGE = 25;

/** Where the controls are, for a window that is taller than wide and for one that is not. */
export function useCameraStyle() {
  const { top } = useSafeAreaInsets();
  // Three of the styles add to the safe area's top, so it is also passed as what they depend on.
  return useOrientationStyles(
    {
      bar: {
        position: 'absolute',
        alignItems: 'center',
        bottom: portrait(EDGE, 0),
        left: portrait<number | undefined>(0),
        right: portrait(0, EDGE),
        top: portrait<number | undefined>(undefined, 0),
        flexDirection: portrait<'row' | 'column'>('row', 'column'),
      },
      group: {
        flex: 1,
        alignItems: 'center',
        justifyContent: 'space-evenly',
        flexDirection: portrait<'row' | 'column'>('row', 'column'),
      },
      lowLight: {
        position: 'absolute',
        top: portrait<number | undefined>(top + 8),
        right: portrait<number | undefined>(10),
        left: portrait<number | undefined>(undefined, 15),
        bottom: portrait<number | undefined>(undefined, 5),
      },
      clock: {
        position: 'absolute',
        top: top + 20,
        left: 0,
        right: 0,
        textAlign: 'center',
        color: 'white',
        fontSize: 16,
      },
      zoom: { top: top + 15, alignSelf: 'center' },
    },
    [top],
  );
}
