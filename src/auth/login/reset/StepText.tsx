/*
 * Sets its children centred, in the secondary text colour and with wide space at the sides, so
 * that the steps share one look.
 */
import type { PropsWithChildren } from 'react';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';

const styles = themedStyleSheet({
  text: [
    'colorSecondaryText',
    'fontL',
    'fontMedium',
    'textCenter',
    { paddingHorizontal: 40, marginVertical: 16 },
  ],
});

/** What a step of the password reset is about. */
export const StepText = ({ children }: PropsWithChildren) => (
  <MText style={styles.text}>{children}</MText>
);
