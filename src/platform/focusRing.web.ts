/**
 * What fills the width of a list would have the sides of its ring cut off. The ring stands inside instead, and
 * above what the element holds: a picture would cover it.
 */
export function fitFocusRing(): void {
  const style = document.createElement('style');
  style.textContent = `[tabindex="0"]:focus-visible { outline-offset: -2px; }
    [tabindex="0"]:focus-visible > * { z-index: -1; }`;
  document.head.append(style);
}
