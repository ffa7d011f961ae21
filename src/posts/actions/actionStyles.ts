import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

/** What the buttons under a post have in common: each fills its share of the row. */
export const actionStyles = themedStyleSheet({
  box: ['flexColumnCentered', 'paddingVertical2x'],
  disabled: [{ opacity: 0.5 }],
});
