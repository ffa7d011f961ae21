export interface TextTable {
  readonly [name: string]: string | TextTable | undefined;
}

/** What a caller puts into the `{{name}}` places of a text. */
export type TextValues = Readonly<Record<string, string | number | undefined>>;

/**
 * The text at the first path that leads to one, looked for in each table in turn. Only what a table
 * itself holds counts: many paths end in a word that the server sent, and "constructor" is one.
 */
export function findText(
  tables: readonly (TextTable | undefined)[],
  paths: readonly string[],
): string | undefined {
  for (const path of paths) {
    for (const table of tables) {
      const text = textAt(table, path);
      if (text) return text;
    }
  }
  return undefined;
}

function textAt(table: TextTable | undefined, path: string): string | undefined {
  let node: TextTable[string] = table;
  for (const name of path.split('.')) {
    if (typeof node !== 'object' || !Object.hasOwn(node, name)) return undefined;
    node = node[name];
  }
  return typeof node === 'string' ? node : undefined;
}

/** Fills every place in one pass, so that a value may itself look like a place. */
export function fillText(text: string, values: TextValues): string {
  return text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => String(values[name] ?? ''));
}
