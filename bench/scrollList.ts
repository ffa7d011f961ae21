interface Scrolling {
  /** Finds something in the list. */
  selector: string;
  /** Stops after the first screenful instead of at the end. */
  isFirstScreen: boolean;
}

/** Runs in the page: scrolls the list that holds the selector as fast as a quick finger. */
export async function scrollList({ selector, isFirstScreen }: Scrolling): Promise<void> {
  const STEP = 120;
  const PATIENCE = 60;
  let list = document.querySelector(selector)!;
  while (!/auto|scroll/.test(getComputedStyle(list).overflowY) && list.parentElement) {
    list = list.parentElement;
  }

  for (let waited = 0; waited < PATIENCE; waited++) {
    const top = list.scrollTop;
    if (isFirstScreen && top > list.clientHeight) return;
    list.scrollBy({ top: STEP, behavior: 'instant' });
    if (list.scrollTop > top) waited = 0;
    await new Promise(requestAnimationFrame);
  }
}

/** Longer frames can be seen, in milliseconds. */
const LONG = 50;

export function describeFrames(frames: readonly number[], list: string): Record<string, string> {
  const long = frames.filter((milliseconds) => milliseconds > LONG).length;
  return {
    [`frames over ${LONG} ms, ${list}`]: `${long} of ${frames.length}`,
    [`longest frame, ${list}`]: `${Math.max(...frames)} ms`,
  };
}
