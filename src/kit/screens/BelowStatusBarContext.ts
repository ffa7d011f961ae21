import { createContext } from 'react';

/** Whether the card around a screen begins below the status bar, as the sheets of an iPhone do. */
export const BelowStatusBarContext = createContext(false);
