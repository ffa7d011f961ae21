import type { UserModel } from '@/models/entities/UserModel';
import type { UserRecord } from './Session';

export type SignedInUser = UserModel;

/** Where the rest of the app finds the signed-in member. */
export interface UserStore {
  readonly me: SignedInUser;
  setUser(record: UserRecord): void;
}

let findUserStore: (() => UserStore) | undefined;

/** The models stand above the sessions, so they hand their store over instead of being imported. */
export function provideUserStore(find: () => UserStore): void {
  findUserStore = find;
}

export function getUserStore(): UserStore {
  if (!findUserStore) throw new Error('The store of the signed-in member was not provided');
  return findUserStore();
}
