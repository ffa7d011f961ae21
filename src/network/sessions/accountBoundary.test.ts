import { autorun, observable, runInAction } from 'mobx';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { Storages } from '@/foundation/storages/Storages';
import { LoadGuard, perAccount } from './accountBoundary';

const session = observable({ guid: null as string | null });
const storages = new Storages();
serviceLocator.register('session', () => session as never);
serviceLocator.register('storages', () => storages);

const use = (guid: string | null) =>
  runInAction(() => {
    // One action for both, so observers reload only when the stores of the new account are open.
    if (guid) storages.initStores(guid);
    session.guid = guid;
  });

test('every account finds its own data again, and a visitor finds none', () => {
  const history = perAccount(({ user }) => observable(user?.getObject<string[]>('history') ?? []));
  const search = (text: string) => {
    runInAction(() => history().push(text));
    storages.user?.setObject('history', history());
  };
  const seen: string[] = [];
  const stop = autorun(() => seen.push(history().join()));

  use('1');
  search('cats');
  use(null);
  use('2');
  search('dogs');
  use('1');
  search('birds');
  stop();

  expect(seen).toEqual(['', '', 'cats', '', '', 'dogs', 'cats', 'cats,birds']);
});

test('only the latest answer to the same account is wanted', () => {
  const loads = new LoadGuard();
  use('1');
  const [first, second] = [loads.start(), loads.start()];
  // The two loads are numbered 1 and 2, and only 2 still equals the latest.
  expect([first(), second()]).toEqual([false, true]);
  use('2');
  expect(second()).toBe(false);

  const third = loads.start();
  loads.cancel();
  expect(third()).toBe(false);
});
