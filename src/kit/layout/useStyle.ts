import { useState } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { StyleEntry, StyleItem } from '@/foundation/styles/styleNames';

/** The style of these names and records, kept as it first was. For one that changes, see useMemoStyle. */
export function useStyle(...items: StyleItem[]): StyleEntry {
  const [style] = useState(() => serviceLocator.styles.combine(...items));
  return style;
}
