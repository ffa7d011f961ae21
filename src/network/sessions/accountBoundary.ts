import { computed, untracked } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { Storages } from '@/foundation/storages/Storages';

/** The stores of the signed-in account; none of them is there while nobody is signed in. */
export type AccountStores = Partial<Pick<Storages, 'user' | 'userCache' | 'userPortrait'>>;

/**
 * Data that a service keeps for the signed-in account. It is loaded when it is first asked for, and
 * anew once another account uses the app, so that no account ever sees or stores that of another:
 *
 *     private readonly history = perAccount(({ user }) => user?.getObject<string[]>('history') ?? []);
 *     this.history().push(text);
 *
 * Who observes it is told of the new account too.
 */
export function perAccount<Data>(load: (stores: AccountStores) => Data): () => Data {
  const data = computed(
    () => {
      const stores = serviceLocator.session.guid ? serviceLocator.storages : {};
      return untracked(() => load(stores));
    },
    { keepAlive: true },
  );
  return () => data.get();
}

/**
 * Tells an answer that is still wanted from one that comes too late, because something newer was asked
 * or another account uses the app:
 *
 *     const isWanted = this.loads.start();
 *     const reply = await this.api.get(path);
 *     if (!isWanted()) return;
 */
export class LoadGuard {
  private latest = 0;

  start(): () => boolean {
    const load = ++this.latest;
    const { guid } = serviceLocator.session;
    return () => load === this.latest && guid === serviceLocator.session.guid;
  }

  /** Nothing that is still to come is wanted: the screen has closed, the list was cleared. */
  cancel(): void {
    this.latest += 1;
  }
}
