/*
 * Checks the way from the list of releases to the download, with fetch, the alert and the
 * installer mocked and the app taken for 4.30.0-rc1. A test of the whole way sends a list, lets
 * checkUpdate ask, and presses a button of that alert. The day until which a member put it off
 * lies in the app storage, which the instances share, so it is emptied before each test.
 */
import { VELMS_ASSETS_CDN_URI } from '@/foundation/config/constants';
import { serviceLocator } from '@/foundation/container/serviceLocator';
import '@/registerServices';
import { showAlert } from '@/platform/alert';
import { installApk } from '@/platform/installApk';
import { openScreen } from '../links/openScreen';
import { UpdateService } from './UpdateService';

jest.mock('@/platform/alert');
jest.mock('@/platform/application', () => ({
  ...jest.requireActual('@/platform/application'),
  appVersion: '4.30.0-rc1',
}));
jest.mock('@/platform/installApk');
jest.mock('../links/openScreen');

const navigation = {
  goBack: jest.fn(),
  // With this name updateApk finds its own screen open and goes back when it is done.
  getCurrentState: () => ({ name: 'Update' }),
};
const { i18n, log, storages } = serviceLocator;
const create = () => new UpdateService(storages, navigation as never, log, i18n);

const release = (version: string, others = {}) => ({
  version,
  href: `${VELMS_ASSETS_CDN_URI}android/${version}.apk`,
  ...others,
});

/**
 * Makes a new Response for each call, because a body can be read only once and some tests check
 * twice.
 */
const sendReleases = (...versions: object[]) =>
  jest.spyOn(global, 'fetch').mockImplementation(async () => Response.json({ versions }));

/** Presses the button of the question that was asked last. */
const answer = (text: string) => {
  const [, , buttons] = jest.mocked(showAlert).mock.lastCall!;
  buttons!.find((button) => button.text === text)!.onPress?.();
};

beforeEach(() => {
  storages.app.clearAll();
  jest.clearAllMocks();
});

test.each([
  ['4.30.0', '4.31.0', true],
  ['4.30.0-rc1', '4.30.0-rc2', true],
  ['4.30.0-rc10', '4.30.0-rc9', false],
  ['4.30.0-rc1', '4.30.0', true],
  ['4.30.0', '4.30.0-rc3', false],
  ['4.30.0', '4.30', false],
])('%s is replaced by %s: %p', (installed, latest, isNeeded) => {
  expect(create().needUpdate(installed, latest)).toBe(isNeeded);
});

test('offers the latest release, and leaves out those for testers and those of foreign servers', async () => {
  // The list is searched from its start. 4.33.0 is dropped for its address and 4.32.0 is skipped
  // as unstable, which leaves 4.31.0; once unstable ones are allowed, 4.32.0 comes first.
  sendReleases(
    release('4.33.0', { href: 'https://evil.example/x.apk' }),
    release('4.32.0', { unstable: true }),
    release('4.31.0'),
  );
  const update = create();
  await update.checkUpdate();
  expect(showAlert).toHaveBeenLastCalledWith(
    'Update available v4.31.0',
    expect.anything(),
    expect.anything(),
  );
  await update.checkUpdate(false);
  expect(jest.mocked(showAlert).mock.lastCall?.[0]).toBe('Update available v4.32.0');

  answer('Yes');
  expect(openScreen).toHaveBeenCalledWith(expect.objectContaining({ path: ['Update'] }));
  expect(installApk).toHaveBeenCalledWith(release('4.32.0').href, expect.anything());
});

test('a member who puts it off is asked again on another day', async () => {
  jest.useFakeTimers();
  sendReleases(release('4.31.0'));
  await create().checkUpdate();
  answer('Remind me tomorrow');
  // A new instance knows of the answer only through the storage.
  await create().checkUpdate();
  expect(showAlert).toHaveBeenCalledTimes(1);
  // The fake clock moves Date as well, so today no longer equals the stored day.
  jest.advanceTimersByTime(24 * 60 * 60 * 1000);
  await create().checkUpdate();
  expect(showAlert).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('whoever was asked twice, and says yes twice, gets one download', async () => {
  sendReleases(release('4.31.0'));
  const update = create();
  // Both checks pass the guard before either has its list, so there are two questions. The first
  // Yes sets downloading at once, and the second finds it set.
  await Promise.all([update.checkUpdate(), update.checkUpdate()]);
  const questions = jest.mocked(showAlert).mock.calls;
  for (const [, , buttons] of questions) buttons!.find(({ text }) => text === 'Yes')!.onPress?.();
  expect(installApk).toHaveBeenCalledTimes(1);
});

test('a download that failed can be tried again', async () => {
  sendReleases(release('4.31.0'));
  const update = create();
  jest.mocked(installApk).mockImplementationOnce(async (_, onProgress) => {
    onProgress(40);
    throw new Error('No connection');
  });
  const download = update.updateApk(release('4.31.0').href);
  // updateApk runs without a pause up to its first await, so the 40 percent can be seen before the
  // failure is dealt with.
  expect(update).toMatchObject({ downloading: true, progress: 40 });
  await download;
  expect(update).toMatchObject({ downloading: false, progress: 0 });
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  // Asks again only because the failure has reset downloading; otherwise checkUpdate would return
  // at once.
  await update.checkUpdate();
  expect(showAlert).toHaveBeenCalled();
});

test('without a list there is nothing to offer', async () => {
  jest.spyOn(global, 'fetch').mockResolvedValueOnce(new Response('<html>', { status: 200 }));
  await create().checkUpdate();
  jest.spyOn(global, 'fetch').mockRejectedValueOnce(new Error('offline'));
  await create().checkUpdate();
  // The list itself is fine here, but comparing a version that is null throws, which checkUpdate
  // catches and logs.
  sendReleases(release('4.31.0', { version: null }));
  await create().checkUpdate();
  expect(showAlert).not.toHaveBeenCalled();
});
