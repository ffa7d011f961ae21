import type { FastifyInstance } from 'fastify';

import type { SandboxState } from '../state';
import type { ByGuid } from './byGuid';
import { readPicture } from './media';

export function addChatRoutes(app: FastifyInstance, { chats, media }: SandboxState): void {
  app.post<ByGuid>(
    '/api/v3/chat/image/upload/:guid',
    { config: { permission: 'CAN_UPLOAD_CHAT_MEDIA' } },
    async (request) => {
      const { params, viewer } = request;
      chats.getJoined(viewer.guid, params.guid);
      const { guid } = media.upload(viewer.guid, await readPicture(request, media));
      chats.send(viewer.guid, params.guid, '', { image_guid: guid });
      return { status: 'success' };
    },
  );
}
