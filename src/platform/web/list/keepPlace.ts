/** A list that has not moved for so long is at rest, in milliseconds. */
const REST = 150;

/**
 * Keeps in place what is being read while something above it changes its height, in browsers that do not do so
 * by themselves. Returns how to stop.
 */
export function keepPlace(view: HTMLElement, block: HTMLElement): () => void {
  const content = block.parentElement!;
  let places = new Map<Element, number>();
  let resting = 0;
  // Scrolling would end the member's swipe, so the content moves instead until the list is at rest.
  let shift = 0;

  const settle = () => {
    const { scrollTop } = view;
    content.style.top = '';
    // Who has reached the beginning stays there.
    if (scrollTop > 0) view.scrollTop = scrollTop + shift;
    shift = 0;
  };
  const awaitRest = () => {
    clearTimeout(resting);
    if (shift !== 0) resting = window.setTimeout(settle, REST);
  };

  const observer = new ResizeObserver(() => {
    const isHidden = view.clientHeight === 0;
    if (isHidden) return;
    const { top } = content.getBoundingClientRect();
    const getPlace = (element: Element) => element.getBoundingClientRect().top - top;
    const [start, ...rows] = [...block.children].slice(0, -1);
    const before = places;
    places = new Map(rows.map((row) => [row, getPlace(row)]));

    const reading = getPlace(view);
    const known = rows.filter((row) => before.has(row));
    const kept = known.findLast((row) => before.get(row)! <= reading) ?? known[0];
    if (!kept || reading <= getPlace(start!)) return;
    shift += places.get(kept)! - before.get(kept)!;
    content.style.top = `${-shift}px`;
    awaitRest();
  });
  // Also when other rows take just the room of those before them.
  const changes = new MutationObserver(() => {
    observer.unobserve(content);
    observer.observe(content);
  });
  observer.observe(content);
  changes.observe(block, { childList: true });
  view.addEventListener('scroll', awaitRest, { passive: true });
  return () => {
    clearTimeout(resting);
    changes.disconnect();
    observer.disconnect();
    view.removeEventListener('scroll', awaitRest);
  };
}
