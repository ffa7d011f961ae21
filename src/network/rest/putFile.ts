/*
 * Puts a file at an address in one of two ways: straight from the disk where the platform offers
 * putFromDisk, otherwise by reading it and handing it to sendFile. Progress has the same shape
 * either way, and failures from the disk become the error types that sendFile uses.
 */
import { CanceledError } from 'axios';

import { NetworkError } from '@/foundation/errors/NetworkError';
import { type LocalFile, putFromDisk, readFile } from '@/platform/localFile';
import { type FileRequest, sendFile } from './sendFile';

type Transfer = Pick<FileRequest, 'url' | 'onProgress' | 'canceled'>;

/** Puts a file at an address, and answers with the status; with nothing if the file is gone. */
export async function putFile(file: LocalFile, transfer: Transfer): Promise<number | undefined> {
  if (!putFromDisk) {
    const headers = { 'Content-Type': file.type };
    const body = await readFile(file);
    return (await sendFile({ ...transfer, method: 'PUT', headers, body })).status;
  }
  const { url, onProgress, canceled } = transfer;
  try {
    return await putFromDisk(file, {
      url,
      onProgress: (loaded, total) => onProgress?.({ lengthComputable: total > 0, loaded, total }),
      canceled,
    });
  } catch (failure) {
    // The signal is asked first, because an upload that was given up rejects as well and would
    // otherwise pass for a lost connection.
    if (canceled.aborted) throw new CanceledError();
    throw new NetworkError('Network request failed', { cause: failure });
  }
}
