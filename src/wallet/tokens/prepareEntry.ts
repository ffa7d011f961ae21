/*
 * Turns a ledger entry into a row: the amount in whole tokens with its sign, the day and time as
 * text, and for some contracts the other member involved.
 */
import dayjs from 'dayjs';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { LedgerEntry } from '@/models/services/WalletService';
import { token } from '@/models/services/token';
import { getOtherUser, type LedgerRow } from '../shared/ledger';

const OFFCHAIN = 'offchain:';

/** Makes a row of what the server tells about a movement of tokens. */
export function prepareEntry(entry: LedgerEntry): LedgerRow {
  const { contract, timestamp, reward_type } = entry;
  const amount = token(entry.amount);
  // The server counts in seconds, dates here in milliseconds.
  const time = timestamp * 1000;
  // An 'offchain:withdraw' of -2e18 gets the superType 'withdraw', the amount 2 and a neutral
  // delta. For other contracts the sign decides, and zero counts as positive.
  return {
    contract,
    superType: contract.startsWith(OFFCHAIN) ? contract.slice(OFFCHAIN.length) : contract,
    amount: contract.includes('withdraw') ? Math.abs(amount) : amount,
    delta: contract === 'offchain:withdraw' ? 'neutral' : amount < 0 ? 'negative' : 'positive',
    date: serviceLocator.i18n.date(time, 'nameDay'),
    displayTime: dayjs(time).format('hh:mm a'),
    otherUser: /wire|supervelm/.test(contract) ? findOther(entry) : null,
    reward_type,
  };
}

/** Whoever of the two is not the member. */
function findOther({ sender, receiver }: LedgerEntry) {
  const own = serviceLocator.session.getUser().username?.toLowerCase();
  // The sender is tried first, and users without a name are passed over. If both are the member,
  // nobody is found and the row has no other user.
  const other = [sender, receiver].find(
    (user) => user?.username && String(user.username).toLowerCase() !== own,
  );
  return other ? getOtherUser(other, other === sender) : null;
}
