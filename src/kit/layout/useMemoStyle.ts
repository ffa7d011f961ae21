import type { DependencyList } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { StyleEntry, StyleItem } from '@/foundation/styles/styleNames';

import { useRemade } from './useRemade';

/** The style of these names and records, made again when one of the dependencies changes. */
export function useMemoStyle(
  items: readonly StyleItem[] | (() => readonly StyleItem[]),
  dependencies: DependencyList = [],
): StyleEntry {
  return useRemade(
    () => serviceLocator.styles.combine(...(typeof items === 'function' ? items() : items)),
    dependencies,
  );
}
