/*
 * Sends a picture into a chat room as a message without text, and names the room where another app
 * holds a conversation.
 */
import type { FastifyInstance } from 'fastify';

import type { SandboxState } from '../state';
import type { ByGuid } from './byGuid';
import { readPicture } from './media';

export function addChatRoutes(app: FastifyInstance, state: SandboxState): void {
  const { chats, media } = state;

  app.post<ByGuid>(
    '/api/v3/chat/image/upload/:guid',
    { config: { permission: 'CAN_UPLOAD_CHAT_MEDIA' } },
    async (request) => {
      const { guid: sender } = request.viewer;
      // The room is looked up for the sender before the upload is read, so a refusal here leaves
      // no picture behind.
      const room = chats.getJoined(sender, request.params.guid);
      const picture = media.upload(sender, await readPicture(request, media));
      chats.send(sender, room.guid, '', picture.guid);
      return { status: 'success' };
    },
  );

  /** Where another app holds the conversation with a member. */
  app.put<ByGuid>('/api/v3/matrix/room/:guid', ({ params }) => ({
    status: 'success',
    room: { id: `!${state.members.get(params.guid).guid}:sandbox` },
  }));
}
