/**
 * In browsers the navigators take covered screens out of the page's layout. Their lists would then
 * measure rows without any height, and forget how far the member had read.
 */
export function keepCoveredScreensInShape(): void {
  const style = document.createElement('style');
  style.textContent = `[aria-hidden="true"][style*="display: none"] {
    display: flex !important;
    visibility: hidden;
  }`;
  document.head.append(style);
}
