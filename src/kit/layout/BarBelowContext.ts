import { createContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** How high is what stands between a screen and the foot of the phone, as the tabs do. In points. */
export const BarBelowContext = createContext<SharedValue<number> | undefined>(undefined);
