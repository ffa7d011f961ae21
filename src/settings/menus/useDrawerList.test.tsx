/*
 * Checks the drawer's rows by their titles, running the hook without rendering a menu. The plans
 * and the list of known routes vary from call to call, and the downloads are shared state that the
 * test changes between calls.
 */
import { renderHook } from '@testing-library/react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { UserModel } from '@/models/entities/UserModel';
import { useDrawerList } from './useDrawerList';

/**
 * The service hands out this very object, so a key added later is seen by the next call.
 */
const downloads: Record<string, object> = {};
serviceLocator.register('audioPlayer', () => ({ downloadedTracks: downloads }) as never);

/** The titles of the menu for somebody with these plans, in a build with these screens. */
function getTitles(plans: object, routeNames: string[]) {
  // There is no parent, so the given names are all the routes that canOpen can find.
  const navigation = { getState: () => ({ routeNames }), getParent: () => undefined } as never;
  const user = UserModel.create({ guid: '1', username: 'ada', ...plans });
  const { result } = renderHook(() => useDrawerList(navigation, user));
  return result.current.map(({ title }) => title);
}

test('the menu holds what the build can open and the member can use', () => {
  expect(getTitles({}, ['Settings', 'DownloadedAudioScreen'])).toEqual(['Settings']);
  // Must follow the first check, which expects no download row although its route exists.
  downloads.song = {};
  expect(getTitles({}, ['Settings', 'DownloadedAudioScreen'])).toEqual([
    'Settings',
    'Downloaded Audio',
  ]);

  // With zuro alone there is still a plan to offer, so Upgrade stays; with both plans it goes.
  const features = ['Channel', 'Wallet', 'UpgradeScreen', 'Settings'];
  expect(getTitles({ zuro: true }, features)).toEqual(['Profile', 'Wallet', 'Upgrade', 'Settings']);
  expect(getTitles({ zuro: true, pro: true }, features)).not.toContain('Upgrade');
});
