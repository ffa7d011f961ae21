/*
 * Keeps for each account a list of ids, each with the time at which it runs out. Expired entries
 * are left out whenever the list is loaded, asked or added to, so no timer is needed.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { accountValue } from '@/network/sessions/accountValue';

interface Dismissal {
  id: string;
  /** In milliseconds since 1970. */
  expiry: number;
}

const SEVEN_DAYS = 7 * 24 * 60 * 60 * 1000;

/** What the member has closed and does not want to see again for a while. */
export class DismissalStore {
  private readonly dismisses = accountValue<Dismissal[]>(
    'dismissal-service:dismisses',
    (stored = []) => stored.filter(isInForce),
  );

  isDismissed(id: string): boolean {
    return this.dismisses.get().some((dismissal) => dismissal.id === id && isInForce(dismissal));
  }

  dismiss(id: string, duration = SEVEN_DAYS): void {
    // An earlier entry for the same id stays, and the later expiry wins: seven days, then one
    // hour, still gives seven days.
    const others = this.dismisses.get().filter(isInForce);
    this.dismisses.set([...others, { id, expiry: Date.now() + duration }]);
    serviceLocator.resolve('analytics').trackClick(`${id}:dismiss`);
  }
}

function isInForce({ expiry }: Dismissal): boolean {
  return expiry >= Date.now();
}
