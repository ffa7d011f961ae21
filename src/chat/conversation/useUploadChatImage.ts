import { CanceledError } from 'axios';
import { useCallback } from 'react';

import { serviceLocator } from '@/foundation/container/serviceLocator';
import type { PickedAsset } from '@/media/services/ImagePickerService';
import { deliver } from '@/network/changes/deliver';
import { LoadGuard } from '@/network/sessions/accountBoundary';

import { findOwnMessage, getLastMessageGuid } from '../data/chatMessages';
import type { UploadReply } from './ChatImageUploadService';

/** Answers how to send a picture to a room, which in turn answers whether the server has taken it. */
export function useUploadChatImage(roomGuid: string) {
  const uploadImage = useCallback(
    async (picture: PickedAsset): Promise<boolean> => {
      const isSameAccount = new LoadGuard().start();
      const since = await getLastMessageGuid(roomGuid);
      // Not every phone can show what an iPhone's camera writes, and nobody need know where that was.
      const media = await serviceLocator
        .resolve('attachment')
        .processMedia({ ...picture, type: picture.mime });
      if (!isSameAccount()) throw new CanceledError();
      const { status } = await deliver<UploadReply>(
        () => serviceLocator.resolve('chatImageUpload').upload(media, roomGuid),
        async () => {
          // Another account cannot look into the room.
          if (!isSameAccount()) throw new CanceledError();
          const sent = await findOwnMessage(roomGuid, since, ({ image }) => Boolean(image));
          return sent && { status: 'success' };
        },
      );
      return status === 'success';
    },
    [roomGuid],
  );
  return { uploadImage };
}
