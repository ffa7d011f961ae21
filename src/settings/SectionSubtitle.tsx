import type { ReactNode } from 'react';

import { B2 } from '@/kit/typography/texts';

/** Explains a group of settings. */
export const SectionSubtitle = ({ children }: { children: ReactNode }) => (
  <B2 color="secondary" font="medium" horizontal="XL" vertical="M">
    {children}
  </B2>
);
