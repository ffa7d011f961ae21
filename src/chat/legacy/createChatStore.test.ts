/*
 * Tries the chat store that leads members to another app: whether that app is found, and which
 * link is opened for a message. Opening links and looking for installed apps are mocked, while the
 * member and the failing request come from the sandbox.
 */
import { Linking } from 'react-native';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import { isAppInstalled } from '@/platform/installedApps';
import { collectToasts } from '../../../testing/collectToasts';
import { sandboxFor } from '../../../testing/sandboxFor';
import { createChatStore } from './createChatStore';

jest.mock('@/platform/installedApps');

const sandbox = sandboxFor('ada');
const toasts = collectToasts();
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
const log = jest.spyOn(serviceLocator.log, 'exception').mockImplementation();

// The spy is shared, and the expectations compare all its calls, so they must not pile up from row
// to row.
afterEach(() => {
  openURL.mockClear();
});

test.each([
  [true, true, []],
  [false, true, [['market://details?id=com.velms.chat']]],
  [false, false, []],
])('the app is there: %s; its page in the store may open: %s', async (isThere, opens, opened) => {
  jest.mocked(isAppInstalled).mockResolvedValue(isThere);
  expect(await createChatStore().checkAppInstalled(opens)).toBe(isThere);
  expect(openURL.mock.calls).toEqual(opened);
});

test('a message leads to one room in the other app, or to a word of regret', async () => {
  await serviceLocator.config.update();
  const mateo = sandbox.state.members.lookUp('mateo')!.guid;
  const store = createChatStore();
  // Two calls at once, as from a double tap, may open the link only once.
  await Promise.all([store.directMessage(mateo), store.directMessage(mateo)]);
  expect(openURL.mock.calls).toEqual([[`https://chat.velms.example/#/room/!${mateo}:sandbox`]]);

  sandbox.faults.add({ path: 'api/v3/matrix/room/*', status: 500, times: 1 });
  await store.directMessage(mateo);
  expect(toasts).toEqual(['Error sending direct message']);
  // Still the one call from before: the failed attempt opened nothing.
  expect(openURL).toHaveBeenCalledTimes(1);
  expect(log).toHaveBeenCalled();
  expect(store.createInProgress).toBe(false);
});
