/** A file on the device, as the camera and the pickers name it. */
export interface LocalFile {
  uri: string;
  type: string;
  name: string;
  /** The file itself, where the platform has such a thing: in browsers. */
  file?: Blob;
}

/**
 * What a request takes as the content of a file. React Native reads the file while it sends it, and would report
 * one that phones have cleared away meanwhile as a line that broke. Fails without it.
 */
export async function readFile({ uri, type, name }: LocalFile): Promise<Blob> {
  const { File } = await import('expo-file-system');
  if (uri.startsWith('file:') && !new File(uri).exists) throw 'The file is gone';
  return { uri, type, name } as unknown as Blob;
}

interface Upload {
  url: string;
  onProgress: (sent: number, total: number) => void;
  canceled: AbortSignal;
}

type PutFromDisk = (file: LocalFile, upload: Upload) => Promise<number | undefined>;

/**
 * Puts a file at an address, and answers with the status; with nothing if the file is gone. The system reads it
 * bit by bit, as a long video would not fit into an iPhone's memory, and goes on while the member uses another
 * app. Browsers have no such thing.
 */
export const putFromDisk: PutFromDisk | undefined = async (file, upload) => {
  const { File } = await import('expo-file-system');
  const source = new File(file.uri);
  if (!source.exists) return undefined;
  const { status } = await source.upload(upload.url, {
    httpMethod: 'PUT',
    headers: { 'Content-Type': file.type },
    onProgress: ({ bytesSent, totalBytes }) => upload.onProgress(bytesSent, totalBytes),
    signal: upload.canceled,
  });
  return status;
};

/** Deletes a file that the app has written and needs no more. */
export async function discardFile(uri: string): Promise<void> {
  const { File } = await import('expo-file-system');
  const file = new File(uri);
  if (file.exists) file.delete();
}
