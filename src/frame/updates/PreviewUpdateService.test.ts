/*
 * Checks how a link becomes a channel, when it is refused, and in what order the app turns into
 * the preview. Alerts, notifications and script updates are mocked, so nothing is fetched or
 * restarted, and the app counts as 4.30.0.
 */
import { serviceLocator } from '@/foundation/container/serviceLocator';
import { showNotification } from '@/foundation/toasts/showNotification';
import '@/registerServices';
import { showAlert } from '@/platform/alert';
import * as scripts from '@/platform/scriptUpdates';
import { PreviewUpdateService } from './PreviewUpdateService';

jest.mock('@/foundation/toasts/showNotification');
jest.mock('@/platform/alert');
jest.mock('@/platform/application', () => ({ appVersion: '4.30.0', buildNumber: '1' }));
jest.mock('@/platform/scriptUpdates');

const { log, storages } = serviceLocator;
const previewUpdate = new PreviewUpdateService(storages, log);
const LINK = 'velmspreview://preview/';

beforeEach(() => jest.clearAllMocks());

// Query and fragment are cut off before the name is tested, and 4.30 equals 4.30.0, so the second
// row still gives garden-1. A slash, a space or an empty name fails the pattern.
test.each([
  ['garden-1?version=4.30.0', 'garden-1'],
  ['garden-1?x=1&version=4.30#top', 'garden-1'],
  ['garden-1', 'garden-1'],
  ['../other', undefined],
  ['a b', undefined],
  ['', undefined],
])('%p leads to the channel %p', (rest, channel) => {
  expect(previewUpdate.isPreviewURL(LINK + rest)).toBe(true);
  expect(previewUpdate.getPreviewChannel(LINK + rest)).toBe(channel);
  expect(showNotification).not.toHaveBeenCalled();
});

test.each([
  ['4.31.0', 'please update'],
  ['4.29.0', 'was build for an old version'],
])('a preview for version %s is refused', (version, reason) => {
  previewUpdate.openPreview(`${LINK}garden?version=${version}`);
  expect(showNotification).toHaveBeenCalledWith(expect.stringContaining(reason));
  expect(showAlert).not.toHaveBeenCalled();
});

test('the app becomes the preview only once the user agrees and everything is there', async () => {
  storages.session.set('accounts', 'ada');
  jest.mocked(scripts.checkForScripts).mockResolvedValue({ isAvailable: true } as never);
  jest.mocked(scripts.chooseScriptChannel).mockResolvedValue();
  previewUpdate.openPreview(`${LINK}garden`);
  expect(scripts.chooseScriptChannel).not.toHaveBeenCalled();

  // This try fails after the channel was chosen, so the service must go back to no channel and
  // leave the session as it was.
  jest.mocked(scripts.fetchScripts).mockRejectedValueOnce(new Error('No connection'));
  await expect(previewUpdate.updatePreview('garden')).rejects.toThrow('No connection');
  expect(storages.session.getString('accounts')).toBe('ada');
  expect(scripts.chooseScriptChannel).toHaveBeenLastCalledWith();

  // The failed try showed no alert, so the last one is still that of openPreview, with Yes as its
  // first button.
  const [, , [yes] = []] = jest.mocked(showAlert).mock.lastCall!;
  yes!.onPress!();
  // onPress gives no promise to await; a turn of the event loop lets the mocked steps finish.
  await new Promise(setImmediate);
  expect(scripts.chooseScriptChannel).toHaveBeenLastCalledWith('garden');
  expect(storages.session.getString('accounts')).toBeUndefined();
  expect(scripts.restartApp).toHaveBeenCalledTimes(1);
});
