/*
 * Checks which server addresses the developer options accept, in what form they are stored and
 * which notice follows, and that a new service over the same storages finds developer mode still
 * on.
 */
import { Storages } from '@/foundation/storages/Storages';
import { showNotification } from '@/foundation/toasts/showNotification';
import { DevModeService } from './DevModeService';

jest.mock('@/foundation/toasts/showNotification');

test.each([
  ['https://staging.example', true, 'https://staging.example/'],
  [' http://10.0.2.2:8100/ ', true, 'http://10.0.2.2:8100/'],
  ['', true, ''],
  ['ftp://staging.example', false, 'https://before/'],
  ['staging.example', false, 'https://before/'],
  ['https://staging example', false, 'https://before/'],
])('the address %p is kept: %p', (address, isKept, stored) => {
  const devMode = new DevModeService(new Storages());
  devMode.setApiURL('https://before');
  expect(devMode.setApiURL(address)).toBe(isKept);
  expect(devMode.getApiURL()).toBe(stored);
  // The last call counts, since saving the first address has already shown a notice.
  const [message, type] = jest.mocked(showNotification).mock.lastCall!;
  expect([message, type]).toEqual(
    isKept ? ['Saved, please restart', 'success'] : ['Invalid URL', 'danger'],
  );
});

test('developer mode survives a restart', () => {
  const storages = new Storages();
  expect(new DevModeService(storages).isActive).toBe(false);
  new DevModeService(storages).setDevMode(true);
  expect(new DevModeService(storages).isActive).toBe(true);
});
