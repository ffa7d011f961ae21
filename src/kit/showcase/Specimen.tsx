import type { ReactNode } from 'react';

import { Column } from '../layout/Column';
import { B3 } from '../typography/texts';

export interface SpecimenProps {
  /** What is shown, and in which state. */
  name: string;
  children: ReactNode;
}

/** One piece of the kit in one state, under its name. */
export function Specimen({ name, children }: SpecimenProps) {
  return (
    <Column bottom="XL">
      <B3 bottom="S" color="secondary">
        {name}
      </B3>
      {children}
    </Column>
  );
}
