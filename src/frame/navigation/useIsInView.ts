import { useIsFocused } from '@react-navigation/native';

import { useIsAppInUse } from '@/platform/useIsAppInUse';

/** False while another screen, or another app, covers the one that asks. */
export function useIsInView(): boolean {
  const isFocused = useIsFocused();
  return useIsAppInUse() && isFocused;
}
