import type { ReactNode } from 'react';

import { TabListScrollView } from './TabListScrollView';

/** A page of a `HeaderTabView` that is no list. */
export const ScrollableTabComponent = ({ children }: { children: ReactNode }) => (
  <TabListScrollView>{children}</TabListScrollView>
);
