/**
 * Puts names and guids into a request path: path`api/v1/channel/${name}`. They often come from a link,
 * so none may lead to another path than the one written here.
 */
export function path(parts: TemplateStringsArray, ...segments: (string | number)[]): string {
  return String.raw({ raw: parts }, ...segments.map(encodeSegment));
}

function encodeSegment(segment: string | number): string {
  const text = String(segment);
  // Dots are no characters to encode, and yet lead out of a folder.
  if (/^\.{1,2}$/.test(text)) throw new Error(`Not a name: ${text}`);
  return encodeURIComponent(text);
}
