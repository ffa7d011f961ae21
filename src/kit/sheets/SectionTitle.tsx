import type { ReactNode } from 'react';

import { B1 } from '../typography/texts';

/** Names a group of rows in a sheet. */
export const SectionTitle = ({ children }: { children: ReactNode }) => (
  <B1 accessibilityRole="header" bottom="L" font="medium" horizontal="XL" top="L">
    {children}
  </B1>
);
