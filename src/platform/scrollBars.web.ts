/** On a desktop they would stand in the screens for good, and make them narrower than a phone's. */
export function hideScrollBars(): void {
  const style = document.createElement('style');
  style.textContent = '* { scrollbar-width: none; }';
  document.head.append(style);
}
