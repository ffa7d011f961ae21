import type { DependencyList } from 'react';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { StyleEntry, StyleItem } from '@/foundation/styles/styleNames';

import { useIsPortrait } from './useIsPortrait';
import { useRemade } from './useRemade';

/** The orientation meant (true for portrait), the value in it, and the value in the other one. */
type OrientationTriple<Value> = readonly [isPortrait: boolean, there: Value, elsewhere?: Value];

type StyleRecord = ViewStyle & TextStyle & ImageStyle;
type OrientedRecord = {
  [Property in keyof StyleRecord]: StyleRecord[Property] | OrientationTriple<StyleRecord[Property]>;
};
type OrientedItem = StyleItem | OrientedRecord | OrientationTriple<StyleItem>;
type OrientedSpec = Readonly<Record<string, OrientedRecord | readonly OrientedItem[]>>;

/** One value while the window is taller than wide, and another (or none) while it is not. */
export function portrait<Value>(upright: Value, sideways?: Value): OrientationTriple<Value> {
  return [true, upright, sideways];
}

/** A table of styles whose `portrait` values follow the orientation of the window. */
export function useOrientationStyles<Spec extends OrientedSpec>(
  spec: Spec,
  dependencies: DependencyList = [],
): Record<keyof Spec, StyleEntry> {
  const isPortrait = useIsPortrait();
  return useRemade(() => {
    const sheet = {} as Record<keyof Spec, StyleEntry>;
    for (const [name, entry] of Object.entries(spec) as [keyof Spec, Spec[string]][]) {
      const items = (Array.isArray(entry) ? entry : [entry]) as readonly OrientedItem[];
      sheet[name] = serviceLocator.styles.combine(
        ...items.map((item) => resolveItem(item, isPortrait)),
      );
    }
    return sheet;
  }, [isPortrait, ...dependencies]);
}

function resolveItem(item: OrientedItem, isPortrait: boolean): StyleItem {
  const resolved = resolveTriple(item, isPortrait);
  if (!resolved || typeof resolved !== 'object' || Array.isArray(resolved)) {
    return resolved as StyleItem;
  }
  return Object.fromEntries(
    Object.entries(resolved).map(([property, value]) => [
      property,
      resolveTriple(value, isPortrait),
    ]),
  ) as StyleItem;
}

function resolveTriple(value: unknown, isPortrait: boolean): unknown {
  const isTriple = Array.isArray(value) && typeof value[0] === 'boolean';
  if (!isTriple) return value;
  return value[0] === isPortrait ? value[1] : value[2];
}
