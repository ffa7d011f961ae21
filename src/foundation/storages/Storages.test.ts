/*
 * Checks that stores are kept apart by account and outlive the object that opened them.
 */
import { Storages } from './Storages';

test('each account finds its own data again', () => {
  const storages = new Storages();
  expect([storages.user, storages.userCache, storages.userPortrait]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);

  storages.initStores('123');
  storages.user?.setObject('list', [{ name: 'Ada' }]);
  storages.userCache?.set('list', 'cached');
  storages.initStores('456');
  expect(storages.user?.getObject('list')).toBeUndefined();
  storages.user?.set('list', '');
  expect(storages.user?.getObject('list')).toBeUndefined();

  // A new instance shares no fields with the first; it finds the data because the store name is
  // made from the guid, as in "user_123".
  const afterRestart = new Storages();
  afterRestart.initStores('123');
  expect(afterRestart.user?.getObject('list')).toEqual([{ name: 'Ada' }]);
  expect(afterRestart.userCache?.getString('list')).toBe('cached');

  afterRestart.initStores('');
  expect(afterRestart.user).toBeUndefined();
});

test('a damaged object is an error, not an empty value', () => {
  const { app } = new Storages();
  // Text cut off halfway makes `JSON.parse` throw, and `getObject` lets that through.
  app.set('settings', '{"half":');
  expect(() => app.getObject('settings')).toThrow(SyntaxError);
});
