/** Phones show them only while something moves. */
export function hideScrollBars(): void {}
