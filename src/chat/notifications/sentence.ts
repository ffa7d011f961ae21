import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';

const body = { fontSize: 15, lineHeight: 18 };

/** The looks of a notification's sentence, and of the names in it. */
export const sentence = themedStyleSheet({
  text: ['colorSecondaryText', body],
  emphasis: ['colorPrimaryText', 'fontMedium', body],
});
