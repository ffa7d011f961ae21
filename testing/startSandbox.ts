import { globalAgent } from 'node:http';

import { createSandbox, type Sandbox, type SandboxOptions } from '../sandbox/server';

/** A server for the tests of one file, where the client of a test looks for it. */
export function startSandbox(options?: SandboxOptions): Promise<Sandbox> {
  const { port } = new URL(process.env.EXPO_PUBLIC_API_URL ?? '');
  // Node keeps connections to reuse them. Those to the last file's sandbox, at the same port, are dead.
  globalAgent.destroy();
  return createSandbox({ ...options, port: Number(port) });
}
