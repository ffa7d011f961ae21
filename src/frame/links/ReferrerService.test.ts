/*
 * Moves a fake clock past the three days for which an invitation is kept, once with a working
 * storage and once with a full one.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { ReferrerService } from './ReferrerService';

const HOUR = 60 * 60 * 1000;

afterEach(() => jest.useRealTimers());

test('knows for three days who invited the member, also after a restart', () => {
  jest.useFakeTimers();
  const { storages } = serviceLocator;
  // A new instance for each call, so that whatever is remembered must come from the storage.
  const create = () => new ReferrerService(storages);
  expect(create().get()).toBeUndefined();
  create().set('grace');
  for (const nonsense of ['', 'a b', 'x\r\nCookie: y', 'é', 'a'.repeat(1000)]) {
    create().set(nonsense);
  }
  // 71 hours are within the 72, and two more make 73, when get() clears the code.
  jest.advanceTimersByTime(71 * HOUR);
  expect(create().get()).toBe('grace');
  jest.advanceTimersByTime(2 * HOUR);
  expect(create().get()).toBeUndefined();
  expect(storages.app.getString('referrer')).toBe('');
});

test('a full device that cannot forget an old invitation holds up no request', () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  const { storages } = serviceLocator;
  const referrer = new ReferrerService(storages);
  referrer.set('grace');
  jest.advanceTimersByTime(73 * HOUR);
  // An expired code makes get() write, and that write now throws.
  jest.spyOn(storages.app, 'set').mockImplementation(() => {
    throw new Error('The device is full');
  });
  expect(referrer.get()).toBeUndefined();
  jest.restoreAllMocks();
});
