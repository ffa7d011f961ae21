/** A list that a URL holds as `key[0]=…&key[1]=…`; an ordinary array becomes one value with commas. */
export class ParamsArray<Item = unknown> extends Array<Item> {}

export type Params = object;

/** Adds the parameters to a path that may have some already. Those without a value are left out. */
export function buildUrl(path: string, params: Params): string {
  const query = Object.entries(params)
    .filter(([, value]) => value != null)
    .map(([key, value]) => writeParam(key, value))
    .join('&');
  return `${path}${path.includes('?') ? '&' : '?'}${query}`;
}

function writeParam(key: string, value: unknown): string {
  const name = encodeURIComponent(key);
  return value instanceof ParamsArray
    ? value.map((item, index) => `${name}[${index}]=${encodeURIComponent(String(item))}`).join('&')
    : `${name}=${encodeURIComponent(String(value))}`;
}
