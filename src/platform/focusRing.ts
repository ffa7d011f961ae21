/** Phones draw it themselves. */
export function fitFocusRing(): void {}
