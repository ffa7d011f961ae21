import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * Phones leave the screens below the one in view as they are. They are not frozen either: React tries a few frozen
 * ones again and again, a thousand times a second, until the phone has no memory left.
 */
export function keepCoveredScreensInShape(): void {}

/** Screen readers pass over what is covered, and the keyboard follows them. */
export function useCovered(_view: RefObject<View | null>, _isCovered: boolean): void {}
