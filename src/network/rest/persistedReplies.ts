import { RecentKeys } from '@/foundation/storages/RecentKeys';
import { perAccount } from '../sessions/accountBoundary';

const PREFIX = 'useFetch:';
/** Addresses hold typed texts too, so there is no end to them. */
const MOST_KEPT = 100;

const getReplies = perAccount(({ user }) => {
  if (!user) return null;
  const addresses = new RecentKeys(user, 'useFetch', MOST_KEPT, (address) =>
    user.delete(PREFIX + address),
  );
  return { user, addresses };
});

/** The last reply that the account got from an address; nothing for visitors. */
export function getPersistedReply<Reply>(address: string): Reply | undefined {
  try {
    return getReplies()?.user.getObject<Reply>(PREFIX + address);
  } catch {
    // It was damaged. The one that is on its way takes its place.
    return undefined;
  }
}

/** Keeps a reply for the next time. */
export function persistReply(address: string, reply: unknown): void {
  const replies = getReplies();
  replies?.user.setObject(PREFIX + address, reply);
  replies?.addresses.add(address);
}
