import { randomUUID } from 'expo-crypto';
import { Platform } from 'react-native';

/** Brings a picture of the network or the camera into the device's gallery. Fails without permission. */
export async function saveToGallery(
  url: string,
  fileName: string,
  headers: Record<string, string> = {},
): Promise<void> {
  const [{ Directory, File, Paths }, { Asset, getPermissionsAsync, requestPermissionsAsync }] =
    await Promise.all([import('expo-file-system'), import('expo-media-library')]);
  const { granted } = await getPermissionsAsync(true);
  if (!granted) await requestPermissionsAsync(true);

  // Two pictures of one post have the same name, and may come at the same time.
  const folder = new Directory(Paths.cache, randomUUID());
  const file = new File(folder, fileName);
  // The name may have a folder of its own.
  file.parentDirectory.create({ intermediates: true });
  try {
    // Android downloads from servers only.
    if (url.startsWith('file:')) await new File(url).copy(file);
    else await File.downloadFileAsync(url, file, { headers });
    await Asset.create(file.uri);
  } finally {
    folder.delete();
  }
}

/** Keeps a video of the camera in an album of the device's gallery. Fails without permission. */
export async function saveToAlbum(uri: string, title: string): Promise<void> {
  const { Album, Asset, requestPermissionsAsync } = await import('expo-media-library');
  // Android lets an app add to its albums without a look at the others. iOS does not.
  const { accessPrivileges } = await requestPermissionsAsync(Platform.OS === 'android');
  if (Platform.OS === 'ios' && accessPrivileges !== 'all') {
    await Asset.create(uri);
    return;
  }
  const album = await Album.get(title);
  if (album) await Asset.create(uri, album);
  else await Album.create(title, [uri]);
}
