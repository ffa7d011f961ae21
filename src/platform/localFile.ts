/** A file on the device, as the camera and the pickers name it. */
export interface LocalFile {
  uri: string;
  type: string;
  name: string;
  /** The file itself, where the platform has such a thing: in browsers. */
  file?: Blob;
}

/** What a request takes as the content of a file. React Native reads the file while it sends it. */
export function readFile({ uri, type, name }: LocalFile): Promise<Blob> {
  return Promise.resolve({ uri, type, name } as unknown as Blob);
}

/** Deletes a file that the app has written and needs no more. */
export async function discardFile(uri: string): Promise<void> {
  const { File } = await import('expo-file-system');
  const file = new File(uri);
  if (file.exists) file.delete();
}
