import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

const RADIUS = { borderRadius: 20 };

/** What the member has written stands on the same blue in every theme and network. */
export const bubbles = themedStyleSheet({
  own: [{ backgroundColor: '#1B85D6' }, RADIUS],
  others: ['bgSecondaryBackground', RADIUS],
});
