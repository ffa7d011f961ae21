import { globalAgent } from 'node:http';

import { createSandbox, type Sandbox, type SandboxOptions } from '../sandbox/server';

/** A server for the tests of one file, where the client of a test looks for it. */
export async function startSandbox(options?: SandboxOptions): Promise<Sandbox> {
  const { port } = new URL(process.env.EXPO_PUBLIC_API_URL ?? '');
  const sandbox = await createSandbox({ ...options, port: Number(port) });
  return {
    ...sandbox,
    close() {
      // Node keeps connections for later, when the next file has another sandbox at the same port.
      globalAgent.destroy();
      return sandbox.close();
    },
  };
}
