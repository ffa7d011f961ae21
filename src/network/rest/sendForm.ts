import { ApiError } from '@/foundation/errors/ApiError';
import { readFile, type LocalFile } from '@/platform/localFile';
import type { FailureBody } from './checkResponse';
import { sendFile, type FileRequest } from './sendFile';

/** Texts and files of a form, by name. */
export type UploadFields = Record<string, LocalFile | string | number | boolean>;

interface FormRequest extends Omit<FileRequest, 'method' | 'body'> {
  fields: [name: string, value: UploadFields[string]][];
}

/** Sends texts and files together. A reply whose `status` is "error" is itself the failure. */
export async function sendForm<Reply>({ fields, ...request }: FormRequest): Promise<Reply> {
  const body = new FormData();
  for (const [name, value] of fields) {
    body.append(name, typeof value === 'object' ? await readFile(value) : String(value));
  }
  // Without a content type: the platform adds it, as only it knows the boundary between the parts.
  const { status, text } = await sendFile({ ...request, method: 'POST', body });
  if (status < 400) {
    const reply = parseBody(text, 'Error parsing server response');
    if (reply.status === 'error') throw reply;
    return reply as Reply;
  }
  const { message, errors } = parseBody(text, 'Upload failed');
  throw new ApiError(message || 'Upload failed', status, errors);
}

function parseBody(text: string, messageIfUnreadable: string): FailureBody {
  try {
    return JSON.parse(text) as FailureBody;
  } catch {
    return { status: 'error', message: messageIfUnreadable };
  }
}
