import type { UserRecord } from './Session';

/** The model of the signed-in member, as far as server access reads it. */
export interface SignedInUser extends Partial<UserRecord> {
  zuro?: boolean;
}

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
