import { createContext } from 'react';
import type { Edge } from 'react-native-safe-area-context';

/** Where something else stands between a screen and the edge of the phone: it keeps clear of that by itself. */
export const ClearEdgesContext = createContext<readonly Edge[]>([]);
