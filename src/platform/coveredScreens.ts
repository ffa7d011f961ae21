/** Phones leave the screens below the one in view as they are. */
export function keepCoveredScreensInShape(): void {}
