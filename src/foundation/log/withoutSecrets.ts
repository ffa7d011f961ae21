/**
 * A failed request carries its headers and body: passwords, tokens, cookies. This copy keeps only
 * what names the failure, and is what may be written to the console or leave the device.
 */
export function withoutSecrets(failure: Error): Error {
  const { name, message, stack } = failure;
  const { status, code } = failure as { status?: unknown; code?: unknown };
  const copy = new Error(message);
  Object.assign(copy, { name, stack }, status && { status }, code && { code });
  // Last, because some classes only let their fields be read.
  Object.setPrototypeOf(copy, Object.getPrototypeOf(failure));
  return copy;
}
