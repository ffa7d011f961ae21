import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { StyleEntry, StyleItem } from '@/foundation/styles/styleNames';

type StyleSpec = Readonly<Record<string, readonly StyleItem[]>>;

/**
 * A module's table of styles, written with the style names of the theme. It is built when a
 * component first reads it: while modules load there is no theme service yet.
 */
export function themedStyleSheet<Spec extends StyleSpec>(
  spec: Spec,
): Readonly<Record<keyof Spec, StyleEntry>> {
  const sheet = {} as Record<keyof Spec, StyleEntry>;
  for (const name of Object.keys(spec) as (keyof Spec)[]) {
    let style: StyleEntry;
    Object.defineProperty(sheet, name, {
      enumerable: true,
      get: () => (style ??= serviceLocator.styles.combine(...spec[name]!)),
    });
  }
  return sheet;
}
