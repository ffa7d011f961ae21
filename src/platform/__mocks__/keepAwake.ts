/**
 * Records each call, returns undefined and leaves the screen alone.
 */
export const setKeepAwake = jest.fn();
