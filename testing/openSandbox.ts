import type { Sandbox, SandboxOptions } from '../sandbox/server';
import { startSandbox } from './startSandbox';

/** A server that is there for all tests of a file, or of a `describe`. */
export function openSandbox(options?: SandboxOptions): Sandbox {
  const sandbox = {} as Sandbox;
  beforeAll(async () => {
    Object.assign(sandbox, await startSandbox(options));
  });
  afterAll(() => sandbox.close());
  return sandbox;
}
