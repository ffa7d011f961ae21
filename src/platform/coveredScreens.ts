import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones leave the screens below the one in view as they are. */
export function keepCoveredScreensInShape(): void {}

/** Screen readers pass over what is covered, and the keyboard follows them. */
export function useCovered(_view: RefObject<View | null>, _isCovered: boolean): void {}
