/** The hash of a text and those of its parts, as the server compares them. */
export function hashCode(text: string, parts = 4): string {
  const filled = text.padStart(parts);
  const size = Math.ceil(filled.length / parts);
  const chunks = Array.from({ length: parts }, (_, part) =>
    filled.slice(part * size, (part + 1) * size),
  );
  return [filled, ...chunks].map(stringHash).join('-');
}

/** Eight hexadecimal digits. */
export function stringHash(text: string): string {
  let hash = 0;
  for (let index = 0; index < text.length; index++) {
    hash = (Math.imul(hash, 31) + text.charCodeAt(index)) | 0;
  }
  return (hash >>> 0).toString(16).padStart(8, '0');
}
