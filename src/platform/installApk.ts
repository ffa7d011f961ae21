import { Platform } from 'react-native';

import { untilActive } from './untilActive';

const READ_PERMISSION = 1;

/**
 * Downloads a version of the app, and hands it to the system to be installed. Settles when the member comes
 * back from there, which means that the app is still the old one.
 */
export async function installApk(
  url: string,
  onProgress: (percentage: number) => void,
): Promise<void> {
  if (Platform.OS !== 'android') throw new Error('Only Android installs apps from a file');
  const [{ DownloadTask, File, Paths }, { startActivityAsync }] = await Promise.all([
    import('expo-file-system'),
    import('expo-intent-launcher'),
  ]);
  const apk = new File(Paths.cache, 'update.apk');
  if (apk.exists) apk.delete();
  const task = new DownloadTask(url, apk, {
    onProgress: ({ bytesWritten, totalBytes }) =>
      totalBytes > 0 && onProgress(Math.floor((100 * bytesWritten) / totalBytes)),
  });
  await task.downloadAsync();
  // The system opens nothing for an app that the member has left meanwhile, and does not say so.
  await untilActive();
  await startActivityAsync('android.intent.action.VIEW', {
    data: apk.contentUri,
    type: 'application/vnd.android.package-archive',
    flags: READ_PERMISSION,
  });
}
