import type { ColorTable } from './colorTables';
import { fixedStyles } from './fixedStyles';
import { colors, GRAMMARS } from './grammars';
import type { StyleEntry, StyleName } from './styleNames';
import type { ThemedStyles } from './ThemedStyles';

export type StyleTable = Readonly<Record<StyleName, StyleEntry>>;

/**
 * The styles by name. A name that is not in the table yet is resolved when it is first read, and
 * everyone who reads it again gets the same object.
 */
export function buildStyle(colorTable: ColorTable, source: ThemedStyles): StyleTable {
  return new Proxy<Record<string, StyleEntry>>(fixedStyles(colorTable), {
    get(table, name) {
      if (typeof name === 'symbol' || Object.hasOwn(table, name)) {
        return Reflect.get(table, name);
      }
      for (const resolve of GRAMMARS) {
        const entry = resolve(name, source);
        if (entry) {
          return (table[name] = entry);
        }
      }
      return undefined;
    },
  }) as StyleTable;
}

/** Writes the colours of the current theme into the styles that screens already hold. */
export function updateTheme(table: StyleTable, source: ThemedStyles): void {
  for (const [name, entry] of Object.entries(table)) {
    const recolored = colors(name, source);
    if (recolored && entry) {
      Object.assign(entry, recolored);
    }
  }
}
