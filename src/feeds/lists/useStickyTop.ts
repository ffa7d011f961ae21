import { useCallback, useRef } from 'react';

import type { StickyListHandle } from '@/kit/lists/StickyListWrapper';

/** Scrolled less than this, a list counts as being at its top, in points. */
const TOP = 10;

/** The ref of a `StickyListWrapper`, and whether the member sees the top of its list. */
export function useStickyTop() {
  const wrapper = useRef<StickyListHandle>(null);
  const isAtTop = useCallback(() => (wrapper.current?.getScrollPosition() ?? 0) <= TOP, []);
  return { wrapper, isAtTop };
}
