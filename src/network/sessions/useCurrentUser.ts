import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { SignedInUser } from './userStore';

/** The signed-in member, for observers; null while signed out. */
export function useCurrentUser(): SignedInUser | null {
  const { session } = serviceLocator;
  return session.userLoggedIn ? session.getUser() : null;
}
