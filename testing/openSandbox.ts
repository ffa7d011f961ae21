import type { Sandbox, SandboxOptions } from '../sandbox/server';
import { startSandbox } from './startSandbox';

/** A server that is there for all tests of a file, or of a `describe`. Its faults end with each test. */
export function openSandbox(options?: SandboxOptions): Sandbox {
  const sandbox = {} as Sandbox;
  beforeAll(async () => {
    Object.assign(sandbox, await startSandbox(options));
  });
  afterEach(() => sandbox.faults.clear());
  afterAll(() => sandbox.close());
  return sandbox;
}
