import type { ReactNode } from 'react';

import { themedStyleSheet } from '@/kit/layout/themedStyleSheet';
import { MText } from '@/kit/typography/MText';

const styles = themedStyleSheet({ link: ['colorLink'], disabled: ['colorTertiaryText'] });

interface InlineLinkProps {
  onPress: () => void;
  disabled?: boolean;
  children: ReactNode;
}

/** A link within a line of text, which gives it its size. */
export function InlineLink({ onPress, disabled = false, children }: InlineLinkProps) {
  return (
    <MText
      accessibilityRole="link"
      onPress={disabled ? undefined : onPress}
      style={disabled ? styles.disabled : styles.link}
    >
      {children}
    </MText>
  );
}
