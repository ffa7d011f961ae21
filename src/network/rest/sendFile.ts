import { CanceledError } from 'axios';

import { NetworkError } from '@/foundation/errors/NetworkError';

/** Called while a file is on its way, with the bytes sent and their total. */
export type ProgressListener = (
  event: Pick<ProgressEvent, 'lengthComputable' | 'loaded' | 'total'>,
) => void;

export interface FileRequest {
  method: 'POST' | 'PUT';
  url: string;
  headers: Record<string, string>;
  body: FormData | Blob;
  onProgress?: ProgressListener;
  canceled: AbortSignal;
}

/** Sends a file, for as long as that takes; the HTTP client could not tell how far it is. */
export function sendFile(request: FileRequest): Promise<{ status: number; text: string }> {
  return new Promise((resolve, reject) => {
    if (request.canceled.aborted) throw new CanceledError();
    const xhr = new XMLHttpRequest();
    xhr.open(request.method, request.url);
    Object.entries(request.headers).forEach(([name, value]) => xhr.setRequestHeader(name, value));
    if (request.onProgress) xhr.upload.addEventListener('progress', request.onProgress);
    xhr.onload = () => resolve({ status: xhr.status, text: xhr.responseText });
    const onLoss = () => reject(new NetworkError('Network request failed'));
    xhr.onerror = onLoss;
    // An iPhone gives up after a minute of silence, and does not call that an error.
    xhr.ontimeout = onLoss;
    xhr.onabort = () => reject(new CanceledError());
    request.canceled.addEventListener('abort', () => xhr.abort());
    xhr.send(request.body);
  });
}
