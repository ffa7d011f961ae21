import { useWindowDimensions } from 'react-native';

import { getMaxFeedWidth } from '@/foundation/styles/getMaxFeedWidth';
import { UNIT } from '@/foundation/styles/tokens';
import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

const RADIUS = { borderRadius: 20 };

/** What the member has written stands on the same blue in every theme and network. */
export const bubbles = themedStyleSheet({
  own: [{ backgroundColor: '#1B85D6' }, RADIUS],
  others: ['bgSecondaryBackground', RADIUS],
});

/** Of the conversation, at both sides. */
export const INSET = UNIT.M;

/** The most that a message takes of the width of the conversation, in points. */
export function useMessageWidth(): number {
  return (Math.min(useWindowDimensions().width, getMaxFeedWidth()) - 2 * INSET) * 0.7;
}
