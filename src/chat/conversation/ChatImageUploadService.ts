import { CanceledError } from 'axios';

import type { MediaObject } from '@/media/services/MediaObject';
import type { ApiService } from '@/network/rest/ApiService';
import { path } from '@/network/rest/path';

export interface UploadReply {
  status?: string;
}

/** Takes pictures into conversations, where they show up as messages. */
export class ChatImageUploadService {
  constructor(private readonly api: Pick<ApiService, 'upload'>) {}

  async upload(media: MediaObject, roomGuid: string): Promise<UploadReply> {
    const { uri, type, filename, file } = media;
    const reply = await this.api.upload<UploadReply>(
      path`api/v3/chat/image/upload/${roomGuid}`,
      // The server does not care for the name.
      {
        file: { uri, type: type === 'image' ? 'image/jpeg' : type, name: filename ?? 'test', file },
      },
    );
    if (!reply) throw new CanceledError();
    return reply;
  }
}
