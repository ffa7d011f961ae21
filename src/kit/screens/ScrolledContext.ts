import { createContext } from 'react';

/** Told when what scrolls has left its top, and when it is back there. */
export const ScrolledContext = createContext<((isScrolled: boolean) => void) | undefined>(
  undefined,
);
