import { ScrollDirection } from './ScrollContext';

/** Shorter steps say nothing about where the list is going, in points. */
const TREMBLE = 5;

interface HeaderState {
  translationY: number;
  scrollY: number;
  scrollDirection: ScrollDirection;
}

/** Where the header stands once the list has scrolled to `y`. */
export function slideHeader(
  { translationY, scrollY, scrollDirection }: HeaderState,
  y: number,
  headerHeight: number,
  isDragging: boolean,
): HeaderState {
  'worklet';
  const step = y - scrollY;
  let position = translationY;
  if (y <= 0) position = y;
  // What a fling moves past leaves the header alone, so that it does not flicker in and out. On its way from
  // the top it takes the header along.
  else if (isDragging || Math.min(y, scrollY) < headerHeight) {
    position = Math.min(Math.max(translationY + step, 0), headerHeight);
  }
  let direction = scrollDirection;
  if (Math.abs(step) > TREMBLE) direction = step > 0 ? ScrollDirection.down : ScrollDirection.up;
  return { translationY: position, scrollY: y, scrollDirection: direction };
}

/** Where a header that was let go half-way comes to rest. */
export function settleHeader(translationY: number, y: number, headerHeight: number): number {
  'worklet';
  const isPartlyHidden = translationY > 0 && translationY < headerHeight;
  if (y <= headerHeight || !isPartlyHidden) return translationY;
  return translationY < headerHeight / 2 ? 0 : headerHeight;
}
