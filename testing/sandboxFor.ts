import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { Sandbox } from '../sandbox/server';
import { openSandbox } from './openSandbox';
import { signIn } from './signIn';

/** A server for the tests of one file, with a member who uses the app. */
export function sandboxFor(username?: string): Sandbox {
  afterAll(() => {
    // Whoever is signed in waits for lost answers for as long as it takes.
    serviceLocator.session.logout(false);
  });
  const sandbox = openSandbox();
  beforeAll(() => signIn(username));
  return sandbox;
}
