import type { ViewStyle } from 'react-native';

import { UNIT } from '@/foundation/styles/tokens';

/** A picture with two lines beside it. */
export const listRow: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: UNIT.M,
  paddingHorizontal: UNIT.L,
  paddingVertical: UNIT.M,
};
