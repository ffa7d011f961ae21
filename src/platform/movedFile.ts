import { Paths } from 'expo-file-system';

/** The app's own folder on an iPhone, which has another name after each update. */
const APP_FOLDER = /\/Application\/[^/]+\//;

/** Where a file lies that the app has written, be it before an update. */
export function findMovedFile(uri: string): string {
  return uri.replace(APP_FOLDER, (old) => APP_FOLDER.exec(Paths.cache.uri)?.[0] ?? old);
}
