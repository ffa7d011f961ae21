import type { ReactNode } from 'react';

import { B3 } from '../typography/texts';

/** The small heading above a group of menu rows. */
export function MenuSubtitle({ children }: { children?: ReactNode }) {
  return (
    <B3
      accessibilityRole="header"
      bottom="S"
      color="secondary"
      font="medium"
      horizontal="L"
      top="XXXL"
    >
      {children}
    </B3>
  );
}
