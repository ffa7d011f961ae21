export interface ExternalHandle {
  handle: string;
  source: string;
}

/** Takes apart the name of a member of another network: ada@example.com. */
export function getExternalHandle(username: string): ExternalHandle | undefined {
  const [handle, source] = username.split('@');
  return handle && source ? { handle, source } : undefined;
}
