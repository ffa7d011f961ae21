import { createSandbox, type Sandbox, type SandboxOptions } from '../sandbox/server';

/** A server for the tests of one file, where the client of a test looks for it. */
export function startSandbox(options?: SandboxOptions): Promise<Sandbox> {
  const { port } = new URL(process.env.EXPO_PUBLIC_API_URL ?? '');
  return createSandbox({ ...options, port: Number(port) });
}
