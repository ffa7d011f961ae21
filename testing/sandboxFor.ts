import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { Sandbox } from '../sandbox/server';
import { signIn } from './signIn';
import { startSandbox } from './startSandbox';

/** A server for the tests of one file, with a member who uses the app. */
export function sandboxFor(username?: string): Sandbox {
  const sandbox = {} as Sandbox;
  beforeAll(async () => {
    Object.assign(sandbox, await startSandbox());
    await signIn(username);
  });
  afterAll(() => {
    // Whoever is signed in waits for lost answers for as long as it takes.
    serviceLocator.session.logout(false);
    return sandbox.close();
  });
  return sandbox;
}
