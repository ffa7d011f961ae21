import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The title of a header reaches no lower, also in large text. */
const HEADER_HEIGHT = 64;

/** The paddings of a layer that covers a whole screen, but for its header. */
export function useRoomBelowHeader() {
  const { top, bottom } = useSafeAreaInsets();
  return { paddingTop: top + HEADER_HEIGHT, paddingBottom: bottom };
}
