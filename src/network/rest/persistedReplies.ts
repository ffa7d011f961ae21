import { RecentKeys } from '@/foundation/storages/RecentKeys';
import { tryStorage } from '@/foundation/storages/tryStorage';
import { perAccount } from '../sessions/accountBoundary';

const PREFIX = 'useFetch:';
/** Addresses hold typed texts too, so there is no end to them. */
const MOST_REPLIES = 100;

/** Nothing is kept for visitors. */
const kept = perAccount(
  ({ user }) =>
    user && {
      store: user,
      addresses: new RecentKeys(user, 'useFetch', MOST_REPLIES, (address) =>
        user.delete(PREFIX + address),
      ),
    },
);

/** The last reply that the account got from an address. */
export function getPersistedReply<Reply>(address: string): Reply | undefined {
  return tryStorage('useFetch', () => kept()?.store.getObject<Reply>(PREFIX + address));
}

/** Keeps a reply on the device for the next time. */
export function persistReply(address: string, reply: unknown): void {
  tryStorage('useFetch', () => {
    kept()?.store.setObject(PREFIX + address, reply);
    kept()?.addresses.add(address);
  });
}
