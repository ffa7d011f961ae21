import { randomUUID } from 'expo-crypto';

interface Source {
  uri: string;
  headers?: Record<string, string>;
}

/** The address of a file that the app keeps until it deletes it itself; nothing where there is none. */
export async function findDocument(path: string): Promise<string | undefined> {
  const { File, Paths } = await import('expo-file-system');
  const file = new File(Paths.document, path);
  return file.exists ? file.uri : undefined;
}

/** The file is there once it is whole. A failure leaves everything as it was. */
export async function downloadDocument({ uri, headers }: Source, path: string): Promise<void> {
  const { DownloadTask, File, Paths } = await import('expo-file-system');
  const part = new File(Paths.cache, randomUUID());
  try {
    // Goes on when an iPhone is locked meanwhile, as other ways to download do not.
    await new DownloadTask(uri, part, { headers }).downloadAsync();
    const file = new File(Paths.document, path);
    file.parentDirectory.create({ intermediates: true, idempotent: true });
    await part.move(file, { overwrite: true });
  } catch (failure) {
    if (part.exists) part.delete();
    throw failure;
  }
}

export async function deleteDocument(path: string): Promise<void> {
  const { File, Paths } = await import('expo-file-system');
  const file = new File(Paths.document, path);
  if (file.exists) file.delete();
}

/** Deletes all documents whose paths begin with that of the folder. */
export async function deleteFolder(path: string): Promise<void> {
  const { Directory, Paths } = await import('expo-file-system');
  const folder = new Directory(Paths.document, path);
  if (folder.exists) folder.delete();
}
