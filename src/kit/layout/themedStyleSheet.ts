import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { StyleEntry, StyleItem } from '@/foundation/styles/styleNames';

type StyleSpec = Readonly<Record<string, readonly StyleItem[]>>;

/**
 * A module's table of styles, written with the style names of the theme. It is built when a
 * component first reads it, and again for another theme: while modules load there is no theme service yet.
 */
export function themedStyleSheet<Spec extends StyleSpec>(
  spec: Spec,
): Readonly<Record<keyof Spec, StyleEntry>> {
  const sheet = {} as Record<keyof Spec, StyleEntry>;
  for (const name of Object.keys(spec) as (keyof Spec)[]) {
    let style: StyleEntry;
    let revision: number | undefined;
    Object.defineProperty(sheet, name, {
      enumerable: true,
      get() {
        const { styles } = serviceLocator;
        if (revision !== styles.revision) {
          revision = styles.revision;
          style = styles.register(...spec[name]!);
        }
        return style;
      },
    });
  }
  return sheet;
}
