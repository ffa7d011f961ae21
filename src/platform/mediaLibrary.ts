import { randomUUID } from 'expo-crypto';

/** Downloads a picture into the device's gallery. Fails without the member's permission. */
export async function saveToGallery(url: string, fileName: string): Promise<void> {
  const [{ Directory, File, Paths }, { Asset, getPermissionsAsync, requestPermissionsAsync }] =
    await Promise.all([import('expo-file-system'), import('expo-media-library')]);
  const { granted } = await getPermissionsAsync(true);
  if (!granted) await requestPermissionsAsync(true);

  // Two pictures of one post have the same name, and may come at the same time.
  const folder = new Directory(Paths.cache, randomUUID());
  folder.create();
  try {
    const file = await File.downloadFileAsync(url, new File(folder, fileName));
    await Asset.create(file.uri);
  } finally {
    folder.delete();
  }
}
