/**
 * Records what was to be prefetched, loads nothing and returns undefined.
 */
export const prefetchImages = jest.fn();
