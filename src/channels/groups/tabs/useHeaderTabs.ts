import { useState } from 'react';
import { makeMutable, useDerivedValue, useSharedValue } from 'react-native-reanimated';

/** Where the pages of a `HeaderTabView` are scrolled to, for whatever moves with them. In points. */
export function useHeaderTabs(pageCount: number, initialPage: number) {
  const [offsets] = useState(() => Array.from({ length: pageCount }, () => makeMutable(0)));
  const page = useSharedValue(initialPage);
  const collapsibleHeight = useSharedValue(0);
  /** Of the page in view; less than 0 while it is pulled down. */
  const scrollY = useDerivedValue(() => offsets[page.value]?.value ?? 0);
  /** 0 at rest, then minus the way that the header has moved up. */
  const headerPosition = useDerivedValue(
    () => -Math.min(Math.max(scrollY.value, 0), collapsibleHeight.value),
  );
  return { offsets, page, collapsibleHeight, scrollY, headerPosition };
}

export type HeaderTabs = ReturnType<typeof useHeaderTabs>;
